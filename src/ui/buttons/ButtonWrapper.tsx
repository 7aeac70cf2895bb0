import { memo } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { pressButtonByKey } from '@/platform/keyboardAccess';

type ButtonWrapperProps = Omit<PressableProps, 'onPress' | 'style'> & {
  /** The event is of no use: it differs between a touch, a key and a screen reader. */
  onPress?: (event: unknown) => void;
  style?: StyleProp<ViewStyle>;
  /** For a button that can be switched on and off. Phones announce it as "selected". */
  'aria-pressed'?: boolean;
};

/** The app's basic pressable. Screen readers announce a button unless `role` says otherwise. */
export const ButtonWrapper = memo(function ButtonWrapper(props: ButtonWrapperProps) {
  const { 'aria-pressed': isOn } = props;
  return (
    <Pressable
      role="button"
      accessibilityState={{ selected: isOn }}
      {...pressButtonByKey(props)}
      {...props}
    />
  );
});
