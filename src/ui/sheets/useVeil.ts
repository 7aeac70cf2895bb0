import { useNavigation, useRoute, type NavigationAction } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { stackMoves } from '@/platform/stackMotion';

import { removeScreen } from './removeScreen';

export const VEIL_OPACITY = 0.7;
const FADE = 300;

/** Where the stack does not slide its screens, a sheet comes and goes with its veil. */
export const riseWith = (veil: Animated.Value) => {
  if (stackMoves) return undefined;
  const translateY = veil.interpolate({
    inputRange: [0, VEIL_OPACITY],
    outputRange: ['100%', '0%'],
  });
  return { transform: [{ translateY }] };
};

const fade = (veil: Animated.Value, toValue: number) =>
  Animated.timing(veil, { toValue, duration: FADE, useNativeDriver: nativeDriver }).start();

/** One step back, and nothing else, as far as the sheet can tell. */
const isStepBack = ({ type, payload }: NavigationAction) =>
  type === 'GO_BACK' || (type === 'POP' && (payload as { count?: number })?.count === 1);

/**
 * The opacity of the veil behind a sheet. On a step back the veil fades first, and the sheet's
 * screen leaves after `hold`. Whatever else takes the screen away does so at once: it carries the
 * whole stack as it was, and late it would undo what the visitor has opened since.
 */
export function useVeil(hold: number) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [veil] = useState(() => new Animated.Value(stackMoves ? VEIL_OPACITY : 0));
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const released = useRef(false);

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
        fade(veil, 0);
        leaving.current = setTimeout(() => {
          released.current = true;
          removeScreen(key);
        }, hold);
      }),
    [navigation, key, veil, hold],
  );
  return veil;
}
