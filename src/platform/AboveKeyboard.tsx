import { useRef, useState, type ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

const fill = { flex: 1 };
/** On iPhones the web view moves its content above the keyboard itself. */
const needsPadding = Platform.OS === 'android';

/** Keeps the text fields of a web page above the keyboard. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const place = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={place}
      style={fill}
      onLayout={() => place.current?.measureInWindow((_left, measured) => setTop(measured))}
    >
      <KeyboardAvoidingView
        behavior="padding"
        enabled={needsPadding}
        // The package only knows its place in the parent, so in a sheet it would leave too little space.
        keyboardVerticalOffset={top}
        style={fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}
