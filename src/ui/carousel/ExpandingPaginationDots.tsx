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
  /** The carousel's position in pages; beyond the last one a loop comes back to the first. */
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

/** How much a dot is lit at a position: 1 is wholly. */
function litAt(place: Place, position: number, pages: number) {
  'worklet';
  const last = pages - 1;
  if (place === 'middle') {
    return interpolate(position, [0, 1, last - 1, last], [0, 1, 1, 0], 'clamp');
  }
  // On the way from the last page round to the first.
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
  /** None while the carousel is still finding its first position. */
  looks?: Looks;
};

function Dot({ place, progress, itemsLength, dotStyle, looks }: DotProps) {
  const style = useAnimatedStyle(() => {
    if (!looks) return {};
    const lit = litAt(place, progress.value, itemsLength);
    return {
      width: interpolate(lit, [0, 1], [looks.width, looks.litWidth]),
      opacity: interpolate(lit, [0, 1], [looks.unlitOpacity, 1]),
      backgroundColor: interpolateColor(lit, [0, 1], [looks.unlit, looks.lit]),
    };
  });
  return <Animated.View style={[styles.dot, dotStyle, style]} />;
}

const SETTLES = 100;
const USUAL_WIDTH = 6;

/** Three dots for a full-screen carousel: the first page, all between, and the last one. */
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
    const timer = setTimeout(() => setIsSettled(true), SETTLES);
    return () => clearTimeout(timer);
  }, [itemsLength]);

  if (!itemsLength) return null;
  const { width } = StyleSheet.flatten(dotStyle) ?? {};
  const looks: Looks = {
    lit: activeDotColor || colors.identity.gold,
    unlit: inActiveDotColor || colors.identity.greyVeryLight,
    unlitOpacity: inActiveDotOpacity || 0.5,
    litWidth: expandingDotWidth || 14,
    width: typeof width === 'number' ? width : USUAL_WIDTH,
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
  dot: { width: USUAL_WIDTH, height: 6, borderRadius: 5, marginHorizontal: 3 },
});
