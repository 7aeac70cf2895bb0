import { createElement, useMemo } from 'react';
import { Animated } from 'react-native';
import {
  KeyboardAwareScrollView,
  KeyboardEvents,
  useKeyboardAnimation,
} from 'react-native-keyboard-controller';

import type { Keyboard } from './keyboard.types';

const states = {
  keyboardWillShow: 'opening',
  keyboardDidShow: 'open',
  keyboardWillHide: 'closing',
  keyboardDidHide: 'closed',
} as const;

const FormScrollView: Keyboard['ScrollView'] = (props) =>
  // Otherwise the first tap on a button only closes the keyboard.
  createElement(KeyboardAwareScrollView, { keyboardShouldPersistTaps: 'handled', ...props });

export const keyboard: Keyboard = {
  useHeight: () => {
    // The package gives negative heights.
    const { height } = useKeyboardAnimation();
    return useMemo(() => Animated.multiply(height, -1), [height]);
  },
  listen: (onChange) => {
    const names = Object.keys(states) as (keyof typeof states)[];
    const listeners = names.map((name) =>
      KeyboardEvents.addListener(name, ({ height }) => onChange(states[name], height)),
    );
    return () => listeners.forEach((listener) => listener.remove());
  },
  ScrollView: FormScrollView,
};
