import { useIsFocused } from '@react-navigation/native';
import { useRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useOutOfReach } from '@/platform/keyboardAccess';

type Props = { style?: StyleProp<ViewStyle>; children: ReactNode };

/** A part of a screen that keyboards reach only while no other screen lies above it. */
export function InFront({ style, children }: Props) {
  const view = useRef<View>(null);
  useOutOfReach(view, !useIsFocused());
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
