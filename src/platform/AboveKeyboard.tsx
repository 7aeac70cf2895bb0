import type { ReactNode } from 'react';
import { Platform } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

const fill = { flex: 1 };
/** On iPhones the web view moves its content above the keyboard itself. */
const needsPadding = Platform.OS === 'android';

/** Keeps the text fields of a web page above the keyboard. */
export const AboveKeyboard = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" enabled={needsPadding} style={fill}>
    {children}
  </KeyboardAvoidingView>
);
