import { memo, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { stepByReader } from '@/platform/keyControls';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { KNOB, moveKnob, placeOf, valueAt, type Range } from './sliderScale';

type Props = Range & {
  minFilter: number;
  maxFilter: number;
  /** The unit shown after both values. */
  label: string;
  /** Both are called with the new value when the finger is lifted. */
  filterMin: (value: number) => void;
  filterMax: (value: number) => void;
};

/** A slider with two knobs that select a range. */
export const FilterBar = memo(function FilterBar(props: Props) {
  const { min, max, track, minFilter, maxFilter, label, filterMin, filterMax } = props;
  const range = useMemo(() => ({ min, max, track }), [min, max, track]);
  const low = useSharedValue(placeOf(minFilter, range));
  const high = useSharedValue(placeOf(maxFilter, range));

  // Clearing the filters moves both knobs back to the ends.
  const isCleared = minFilter === min && maxFilter === max;
  useEffect(() => {
    if (!isCleared) return;
    low.set(0);
    high.set(track);
  }, [isCleared, low, high, track]);

  const fill = useAnimatedStyle(() => ({ left: low.get(), width: high.get() - low.get() }));
  return (
    <View style={[styles.bar, { width: track }]}>
      <View style={[styles.track, { width: track }]} />
      <Animated.View style={[styles.track, styles.fill, fill]} />
      <Knob place={low} other={high} {...{ range, label }} onDrop={filterMin} />
      <Knob isUpper place={high} other={low} {...{ range, label }} onDrop={filterMax} />
    </View>
  );
});

type KnobProps = {
  isUpper?: boolean;
  place: SharedValue<number>;
  other: SharedValue<number>;
  range: Range;
  label: string;
  onDrop: (value: number) => void;
};

/** The highest age on the slider means "18 or older". */
const ADULT_AGE = 18;

function Knob({ isUpper = false, place, other, range, label, onDrop }: KnobProps) {
  const [value, setValue] = useState(() => valueAt(place.get(), range));
  const from = useSharedValue(0);
  useAnimatedReaction(
    () => valueAt(place.get(), range),
    (next, before) => {
      if (next !== before) scheduleOnRN(setValue, next);
    },
  );
  // Only outwards, or the upper knob would cover the lower one when they are close.
  const touchable = { [isUpper ? 'right' : 'left']: 20, top: 20, bottom: 20 };
  const drag = Gesture.Pan()
    .hitSlop(touchable)
    .activeOffsetX([-4, 4])
    .onStart(() => from.set(place.get()))
    .onUpdate(({ translationX }) =>
      place.set(moveKnob(from.get(), translationX, other.get(), isUpper, range)),
    )
    .onEnd(() => scheduleOnRN(onDrop, valueAt(place.get(), range)));
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: place.get() - (isUpper ? KNOB : 0) }],
  }));

  const step = (by: number) => {
    const distance = by * placeOf(range.min + 1, range);
    const next = moveKnob(place.get(), distance, other.get(), isUpper, range);
    place.set(next);
    onDrop(valueAt(next, range));
  };
  const plus = range.max === ADULT_AGE && value === ADULT_AGE ? '+' : '';
  const text = `${value}${plus} ${label}`;
  return (
    <GestureDetector gesture={drag}>
      <Animated.View
        accessible
        // On iPhones the gesture only gets touches that the view takes.
        hitSlop={touchable}
        role="slider"
        aria-valuemin={range.min}
        aria-valuemax={range.max}
        aria-valuenow={value}
        aria-valuetext={text}
        {...stepByReader(text, step)}
        style={[styles.place, style]}
      >
        <View style={styles.label}>
          <TextView center noPadding text={text} colorId="shopGrey" font={font} />
        </View>
        <View style={styles.knob} />
      </Animated.View>
    </GestureDetector>
  );
}

const font = condensed(18, 22);
const LABEL_WIDTH = 90;

const styles = StyleSheet.create({
  bar: { height: 64, alignSelf: 'center' },
  track: {
    position: 'absolute',
    bottom: 10,
    height: 5,
    borderRadius: 3,
    backgroundColor: colors.identity.greyUltraLight,
  },
  fill: { backgroundColor: colors.identity.gold },
  place: { position: 'absolute', bottom: 0, width: KNOB },
  label: { width: LABEL_WIDTH, marginLeft: (KNOB - LABEL_WIDTH) / 2, marginBottom: 8 },
  knob: {
    ...boxShadowSmall,
    width: KNOB,
    height: KNOB,
    borderWidth: 1,
    borderRadius: KNOB / 2,
    borderColor: colors.identity.gold,
    backgroundColor: colors.identity.white,
  },
});
