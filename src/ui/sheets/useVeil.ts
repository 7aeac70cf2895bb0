import {
  StackActions,
  useNavigation,
  useRoute,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '../../platform/nativeDriver';
import { stackMoves } from '../../platform/stackMotion';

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

type Navigation = {
  getState: () => NavigationState | undefined;
  getParent: () => Navigation | undefined;
  dispatch: (action: NavigationAction) => void;
};

/** One step back, and nothing else, as far as the sheet can tell. */
const isStepBack = ({ type, payload }: NavigationAction) =>
  type === 'GO_BACK' || (type === 'POP' && (payload as { count?: number })?.count === 1);

/** Takes this very screen away, and leaves what may have been opened above it meanwhile. */
function removeScreen(navigation: Navigation, key: string) {
  const stack = navigation.getState();
  const parent = navigation.getParent();
  const around = parent?.getState()?.routes.find(({ state }) => state?.key === stack?.key);
  if (stack?.routes.length === 1 && parent && around) removeScreen(parent, around.key);
  else navigation.dispatch({ ...StackActions.pop(), source: key, target: stack?.key });
}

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
    const fade = (toValue: number) =>
      Animated.timing(veil, { toValue, duration: FADE, useNativeDriver: nativeDriver }).start();
    if (!stackMoves) fade(VEIL_OPACITY);

    return navigation.addListener('beforeRemove', (event) => {
      if (released.current || !isStepBack(event.data.action)) return;
      event.preventDefault();
      if (leaving.current) return;
      fade(0);
      leaving.current = setTimeout(() => {
        released.current = true;
        removeScreen(navigation, key);
      }, hold);
    });
  }, [navigation, key, veil, hold]);

  useEffect(() => () => clearTimeout(leaving.current), []);
  return veil;
}
