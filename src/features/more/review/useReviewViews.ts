import { useState } from 'react';
import { Animated } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';

const HALF = 350;

/** Which view of the card is seen: the old one fades out before the new one fades in. */
export function useReviewViews() {
  const [focus, setFocus] = useState(1);
  const [position] = useState(() => new Animated.Value(1));

  const fadeTo = (toValue: number, next: () => void) =>
    Animated.timing(position, { toValue, duration: HALF, useNativeDriver: nativeDriver }).start(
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
