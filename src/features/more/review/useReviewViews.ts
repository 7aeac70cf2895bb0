import { useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';

const FADE_MS = 350;

/** Selects the visible view of the card. The old view fades out before the new one fades in. */
export function useReviewViews() {
  const [focus, setFocus] = useState(1);
  const [position] = useState(() => new Animated.Value(1));

  const fadeTo = (toValue: number, next: () => void) =>
    Animated.timing(position, { toValue, duration: FADE_MS, useNativeDriver: nativeDriver }).start(
      ({ finished }) => finished && next(),
    );

  const change = (view: number) =>
    fadeTo(focus + 0.5, () => {
      position.setValue(view - 0.5);
      fadeTo(view, () => setFocus(view));
    });

  const place = (view: number) => ({ place: view, position, isInFocus: view === focus });
  return { place, change };
}
