import { Button, type ButtonProps } from '@/ui/buttons/Button';

/** The round buttons of all steps. */
export const StepButton = (
  props: Pick<ButtonProps, 'titleId' | 'theme' | 'disabled' | 'onPress'>,
) => <Button round caps size="button" {...props} />;
