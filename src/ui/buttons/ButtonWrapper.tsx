import { memo } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

type ButtonWrapperProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** For a button that can be switched on and off. Phones announce it as "selected". */
  'aria-pressed'?: boolean;
};

/** The app's basic pressable. Screen readers announce a button unless `role` says otherwise. */
export const ButtonWrapper = memo(function ButtonWrapper(props: ButtonWrapperProps) {
  const { 'aria-pressed': isOn } = props;
  return <Pressable role="button" accessibilityState={{ selected: isOn }} {...props} />;
});
