import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '../../ui/buttons/Button';

/** The round buttons of all steps. */
export const StepButton = (
  props: Pick<ButtonProps, 'titleId' | 'theme' | 'disabled' | 'onPress'>,
) => <Button caps size="button" style={styles.round} {...props} />;

const styles = StyleSheet.create({ round: { borderRadius: 30 } });
