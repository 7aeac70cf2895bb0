import { useEffect, useState } from 'react';
import { Animated } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { keyboard } from '@/platform/keyboard';
import { nativeDriver } from '@/platform/nativeDriver';

const windowHeight = getDeviceHeight();
const closed = { keyboardVisibleHeight: windowHeight, keyboardHeight: 0, keyboardOpen: false };

/**
 * The state of the keyboard for forms: whether it is open, its final height, its current height
 * during the animation, and a spring value from 1 (closed) to 0 (open) that fades and moves
 * headings and footers.
 */
export function useConnectedKeyboard() {
  const [settled, setSettled] = useState(closed);
  const [keyboardConnectAnimation] = useState(() => new Animated.Value(1));
  const animatedKeyboard = keyboard.useHeight();

  useEffect(
    () =>
      keyboard.listen((state, height) => {
        Animated.spring(keyboardConnectAnimation, {
          toValue: state === 'opening' || state === 'open' ? 0 : 1,
          stiffness: 98.432,
          damping: 13.6,
          mass: 1,
          useNativeDriver: nativeDriver,
        }).start();
        if (state === 'open') {
          setSettled({
            keyboardVisibleHeight: windowHeight - height,
            keyboardHeight: height,
            keyboardOpen: true,
          });
        }
        if (state === 'closed') setSettled(closed);
      }),
    [keyboardConnectAnimation],
  );
  return { ...settled, keyboardConnectAnimation, animatedKeyboard };
}
