import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

const fill = { flex: 1 };
/** An iPhone's page makes room for the keyboard itself. */
const needsRoom = Platform.OS === 'android';

/** Around a page of the web: what is typed in stays above the keyboard. */
export const KeyboardRoom = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" enabled={needsRoom} style={fill}>
    {children}
  </KeyboardAvoidingView>
);
