import { memo } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export type ButtonWrapperProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** The app's plain pressable: a button to screen readers unless `role` says otherwise. */
export const ButtonWrapper = memo(function ButtonWrapper(props: ButtonWrapperProps) {
  return <Pressable role="button" {...props} />;
});
