import { memo } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

type ButtonWrapperProps = Omit<PressableProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** For a button that stays on: a phone calls that "selected". */
  'aria-pressed'?: boolean;
};

/** The app's plain pressable: a button to screen readers unless `role` says otherwise. */
export const ButtonWrapper = memo(function ButtonWrapper(props: ButtonWrapperProps) {
  const { 'aria-pressed': isOn } = props;
  return <Pressable role="button" accessibilityState={{ selected: isOn }} {...props} />;
});
