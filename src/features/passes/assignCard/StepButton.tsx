import { Button, type ButtonProps } from '@/ui/buttons/Button';

/** The round button used in every step. */
export const StepButton = (
  props: Pick<ButtonProps, 'titleId' | 'theme' | 'disabled' | 'onPress'>,
) => <Button {...props} />;
