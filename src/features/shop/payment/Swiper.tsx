import { useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { nativeDriver } from '@/platform/nativeDriver';
import { SwipeThumb } from '@/ui/controls/SwipeThumb';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

type Props = {
  /** The text on the track, with the price. */
  label: string;
  /** Called once for each complete swipe. `release` allows another try. */
  onPay: (release: () => void) => void;
};

const TRACK_WIDTH = Math.min(314, DISPLAY_WIDTH - 40);
const KNOB_SIZE = 52;
const MARGIN = 4;
const SWIPE_LENGTH = TRACK_WIDTH - KNOB_SIZE - 2 * MARGIN;
/** A shorter swipe does not pay. */
const MIN_SWIPE = SWIPE_LENGTH * 0.75;

/** Pays after a swipe to the end, so that an accidental touch or a double tap does not pay. */
export function Swiper({ label, onPay }: Props) {
  const [x] = useState(() => new Animated.Value(0));
  const isPaying = useRef(false);

  const slide = (toValue: number, then?: () => void) =>
    Animated.timing(x, {
      toValue,
      duration: 250,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => finished && then?.());

  const pay = () => {
    if (isPaying.current) return;
    isPaying.current = true;
    onPay(() => {
      isPaying.current = false;
      slide(0);
    });
  };
  const slideAndPay = () => slide(SWIPE_LENGTH, pay);
  const follow = (distance: number) => {
    if (!isPaying.current) x.setValue(Math.min(Math.max(distance, 0), SWIPE_LENGTH));
  };
  const release = (distance: number) => {
    if (isPaying.current) return;
    if (distance > MIN_SWIPE) slideAndPay();
    else slide(0);
  };

  return (
    <View style={styles.track}>
      <TextView
        aria-hidden
        caps
        center
        adjustsFontSizeToFit
        numberOfLines={1}
        text={label}
        colorId="white"
        font={font}
        style={styles.label}
      />
      <SwipeThumb
        keepsTouch
        aria-label={label}
        onMove={follow}
        onRelease={release}
        onComplete={slideAndPay}
        style={[styles.knob, { transform: [{ translateX: x }] }]}
      >
        <Img imageConfig={images.chevronRight} tintColor={colors.identity.rideDiamondGreen} />
      </SwipeThumb>
    </View>
  );
}

const font = condensed(22, 26);

const styles = StyleSheet.create({
  track: {
    width: TRACK_WIDTH,
    height: KNOB_SIZE + 2 * MARGIN,
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.identity.rideDiamondGreen,
  },
  // Not padding: Android would shrink the text too little, and leave out its last word.
  label: { marginLeft: KNOB_SIZE + 2 * MARGIN, marginRight: 20 },
  knob: {
    left: MARGIN,
    width: KNOB_SIZE,
    height: KNOB_SIZE,
    borderRadius: KNOB_SIZE / 2,
  },
});
