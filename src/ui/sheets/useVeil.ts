import { useNavigation, useRoute, type NavigationAction } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { stackMoves } from '@/platform/stackMotion';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { removeScreen } from './removeScreen';

export const VEIL_OPACITY = 0.7;
const FADE_MS = 300;

/**
 * Without the stack's slide animation, the sheet appears and disappears together with its veil.
 */
export const riseWith = (veil: Animated.Value) => {
  if (stackMoves) return undefined;
  const translateY = veil.interpolate({
    inputRange: [0, VEIL_OPACITY],
    outputRange: ['100%', '0%'],
  });
  return { transform: [{ translateY }] };
};

/** Without the stack's fade, a card fades together with its veil. */
export const fadeWith = (veil: Animated.Value) =>
  stackMoves
    ? undefined
    : { opacity: veil.interpolate({ inputRange: [0, VEIL_OPACITY], outputRange: [0, 1] }) };

const fade = (veil: Animated.Value, toValue: number) =>
  Animated.timing(veil, { toValue, duration: FADE_MS, useNativeDriver: nativeDriver }).start();

/** Whether the action only goes back one step. */
const isStepBack = ({ type, payload }: NavigationAction) =>
  type === 'GO_BACK' || (type === 'POP' && (payload as { count?: number })?.count === 1);

/**
 * The opacity of the veil behind a sheet. On a step back the veil fades first, and the screen is
 * removed after `removeAfterMs` ms. Any other action runs at once: it contains the whole state of the stack,
 * so running it later would undo what the user has opened in the meantime. `isClosing` is true between
 * the step back and the removal: what a button of the sheet opens then would close with it.
 */
export function useVeil(removeAfterMs: number) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [veil] = useState(() => new Animated.Value(stackMoves ? VEIL_OPACITY : 0));
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const released = useRef(false);
  const [isClosing, setIsClosing] = useState(false);

  // The veil is dark, also behind the status bar.
  useStatusBar('light-content');

  useEffect(() => {
    if (!stackMoves) fade(veil, VEIL_OPACITY);
    return () => clearTimeout(leaving.current);
  }, [veil]);

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (released.current || !isStepBack(event.data.action)) return;
        event.preventDefault();
        if (leaving.current) return;
        setIsClosing(true);
        fade(veil, 0);
        leaving.current = setTimeout(() => {
          released.current = true;
          removeScreen(key);
        }, removeAfterMs);
      }),
    [navigation, key, veil, removeAfterMs],
  );
  return { veil, isClosing };
}
