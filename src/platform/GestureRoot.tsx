import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';

const fill = { flex: 1 };

/** The outermost view. Gestures and the keyboard's height only work inside it. */
export const GestureRoot = ({ children }: { children: ReactNode }) => (
  <GestureHandlerRootView style={fill}>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
);
