import { memo, useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';

import { colors } from '@/ui/theme/colors';

type ExpandingPaginationDotsProps = {
  /**
   * The carousel's position in pages. After the last page a looping carousel goes back to the
   * first.
   */
  progress: SharedValue<number>;
  itemsLength: number;
  activeDotColor?: string;
  inActiveDotColor?: string;
  inActiveDotOpacity?: number;
  expandingDotWidth?: number;
  dotStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

type Place = 'first' | 'middle' | 'last';

/** How strongly a dot is highlighted at a position, from 0 to 1. */
function highlightAt(place: Place, position: number, pages: number) {
  'worklet';
  const last = pages - 1;
  if (place === 'middle') {
    return interpolate(position, [0, 1, last - 1, last], [0, 1, 1, 0], 'clamp');
  }
  // Between the last page and the first.
  if (position > last) {
    const round = interpolate(position, [last, pages], [0, 1], 'clamp');
    return place === 'first' ? round : 1 - round;
  }
  return place === 'first'
    ? interpolate(position, [0, 1], [1, 0], 'clamp')
    : interpolate(position, [last - 1, last], [0, 1], 'clamp');
}

type Looks = { lit: string; unlit: string; unlitOpacity: number; litWidth: number; width: number };
type DotProps = Pick<ExpandingPaginationDotsProps, 'progress' | 'itemsLength' | 'dotStyle'> & {
  place: Place;
  /** Undefined until the carousel has scrolled to its first position. */
  looks?: Looks;
};

function Dot({ place, progress, itemsLength, dotStyle, looks }: DotProps) {
  const style = useAnimatedStyle(() => {
    if (!looks) return {};
    const lit = highlightAt(place, progress.value, itemsLength);
    return {
      width: interpolate(lit, [0, 1], [looks.width, looks.litWidth]),
      opacity: interpolate(lit, [0, 1], [looks.unlitOpacity, 1]),
      backgroundColor: interpolateColor(lit, [0, 1], [looks.unlit, looks.lit]),
    };
  });
  return <Animated.View style={[styles.dot, dotStyle, style]} />;
}

const SETTLE_MS = 100;
const DEFAULT_DOT_WIDTH = 6;

/** Three dots for a full-screen carousel: the first page, all pages between, and the last page. */
export const ExpandingPaginationDots = memo(function ExpandingPaginationDots({
  progress,
  itemsLength,
  activeDotColor,
  inActiveDotColor,
  inActiveDotOpacity,
  expandingDotWidth,
  dotStyle,
  containerStyle,
}: ExpandingPaginationDotsProps) {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [itemsLength]);

  if (!itemsLength) return null;
  const { width } = StyleSheet.flatten(dotStyle) ?? {};
  const looks: Looks = {
    lit: activeDotColor || colors.identity.gold,
    unlit: inActiveDotColor || colors.identity.greyVeryLight,
    unlitOpacity: inActiveDotOpacity || 0.5,
    litWidth: expandingDotWidth || 14,
    width: typeof width === 'number' ? width : DEFAULT_DOT_WIDTH,
  };
  const places: Place[] = itemsLength > 2 ? ['first', 'middle', 'last'] : ['first', 'last'];
  return (
    <View aria-hidden style={[styles.row, containerStyle]}>
      {itemsLength > 1 &&
        places.map((place) => (
          <Dot
            key={place}
            place={place}
            progress={progress}
            itemsLength={itemsLength}
            dotStyle={dotStyle}
            looks={isSettled ? looks : undefined}
          />
        ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: DEFAULT_DOT_WIDTH, height: 6, borderRadius: 5, marginHorizontal: 3 },
});
