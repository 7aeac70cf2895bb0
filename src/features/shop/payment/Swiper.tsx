import { useRef, useState } from 'react';
import { Animated, Easing, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';

import { swipeByKey } from '@/platform/keyboardAccess';
import { nativeDriver } from '@/platform/nativeDriver';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';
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

const always = () => true;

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
  const payByKey = () => slide(SWIPE_LENGTH, pay);

  const latest = useRef({ pay, slide });
  latest.current = { pay, slide };
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: always,
      onMoveShouldSetPanResponder: always,
      // Prevents the list from taking over the gesture.
      onPanResponderTerminationRequest: () => false,
      onShouldBlockNativeResponder: always,
      onPanResponderMove: (_, { dx }) => {
        if (!isPaying.current) x.setValue(Math.min(Math.max(dx, 0), SWIPE_LENGTH));
      },
      onPanResponderRelease: (_, { dx }) => {
        if (isPaying.current) return;
        if (dx > MIN_SWIPE) latest.current.slide(SWIPE_LENGTH, latest.current.pay);
        else latest.current.slide(0);
      },
      onPanResponderTerminate: () => {
        if (!isPaying.current) latest.current.slide(0);
      },
    }),
  );
  return (
    <View style={styles.track}>
      <TextView
        caps
        center
        adjustsFontSizeToFit
        numberOfLines={1}
        text={label}
        colorId="white"
        font={font}
        style={styles.label}
      />
      <Animated.View
        {...panHandlers}
        {...swipeByKey(payByKey)}
        role="button"
        aria-label={label}
        style={[styles.knob, inBrowser, { transform: [{ translateX: x }] }]}
      >
        <Img imageConfig={images.chevronRight} tintColor={colors.identity.rideDiamondGreen} />
      </Animated.View>
    </View>
  );
}

/** Prevents the browser from scrolling the page during the swipe. */
const inBrowser = { touchAction: 'none' } as ViewStyle;

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 22, lineHeight: 26 };

const styles = StyleSheet.create({
  track: {
    width: TRACK_WIDTH,
    height: KNOB_SIZE + 2 * MARGIN,
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.identity.rideDiamondGreen,
  },
  label: { paddingLeft: KNOB_SIZE + 2 * MARGIN, paddingRight: 20 },
  knob: {
    position: 'absolute',
    left: MARGIN,
    width: KNOB_SIZE,
    height: KNOB_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: KNOB_SIZE / 2,
    backgroundColor: colors.identity.white,
    userSelect: 'none',
  },
});
