import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { colors } from '@/ui/theme/colors';

import {
  findShift,
  movePagination,
  processPagination,
  startPagination,
  type PaginationDot,
} from './processPagination';

type PassCarouselPaginationProps = {
  /** The current page, from 0. */
  index?: number;
  total: number;
  style?: StyleProp<ViewStyle>;
};

const FADE_MS = 500;

/**
 * While the dots shift to a side, the highlighted dot on that side fades in and its neighbour fades
 * out.
 */
const fadingIn = { right: 'last', left: 'first' } as const;
const fadingOut = { right: 'next', left: 'prev' } as const;

/** One dot for each page of a gallery. The row stays short, however many pages there are. */
export function PassCarouselPagination({ index = 0, total, style }: PassCarouselPaginationProps) {
  const [place, setPlace] = useState(() => startPagination(index, total));
  const shown =
    place.index === index && place.total === total ? place : movePagination(place, index, total);
  if (shown !== place) setPlace(shown);

  const fades = useShiftFades(shown);
  if (total <= 1) return <View style={style} />;
  const opacityOf = ({ mark, opacity }: PaginationDot) => {
    for (const side of ['right', 'left'] as const) {
      if (!fades[side] || !mark) continue;
      if (mark === fadingIn[side]) return fades[side];
      if (mark === fadingOut[side]) return Animated.subtract(1.5, fades[side]);
    }
    return opacity;
  };
  return (
    <View aria-hidden style={[styles.row, style]}>
      {processPagination(index, total, shown.slot).map((dot, at) => {
        const opacity = opacityOf(dot);
        return (
          <Animated.View
            // After an animation, phones ignore a fixed opacity for the same view.
            key={`${at} ${typeof opacity}`}
            style={[
              styles.dot,
              { width: dot.size, height: dot.size, borderRadius: dot.size, opacity },
            ]}
          />
        );
      })}
    </View>
  );
}

/** For each side, a value from 0.5 to 1 while the dots shift to it. */
function useShiftFades(place: ReturnType<typeof startPagination>) {
  const [fades, setFades] = useState<Partial<Record<'right' | 'left', Animated.Value>>>({});
  const last = useRef(place);
  useEffect(() => {
    const side = findShift(last.current, place);
    last.current = place;
    if (!side) return;
    const value = new Animated.Value(0.5);
    setFades((running) => ({ ...running, [side]: value }));
    const animation = { toValue: 1, duration: FADE_MS, useNativeDriver: nativeDriver };
    Animated.timing(value, animation).start(() =>
      setFades((running) =>
        running[side] === value ? { ...running, [side]: undefined } : running,
      ),
    );
  }, [place]);
  return fades;
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { marginHorizontal: 2, backgroundColor: colors.identity.gold },
});
