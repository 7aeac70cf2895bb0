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
  /** What the swipe does, with its price. */
  label: string;
  /** Runs once for each completed swipe; `release` lets the buyer try again. */
  onPay: (release: () => void) => void;
};

const TRACK = Math.min(314, DISPLAY_WIDTH - 40);
const KNOB = 52;
const MARGIN = 4;
const TRAVEL = TRACK - KNOB - 2 * MARGIN;
/** A swipe that ends before this part of the way was none. */
const ENOUGH = TRAVEL * 0.75;

const always = () => true;

/** Pays by a swipe to the end of the track: no touch by accident, and no second tap, pays anything. */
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
  const payByKey = () => slide(TRAVEL, pay);

  const latest = useRef({ pay, slide });
  latest.current = { pay, slide };
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: always,
      onMoveShouldSetPanResponder: always,
      // The list around it must not take the finger away half way.
      onPanResponderTerminationRequest: () => false,
      onShouldBlockNativeResponder: always,
      onPanResponderMove: (_, { dx }) => {
        if (!isPaying.current) x.setValue(Math.min(Math.max(dx, 0), TRAVEL));
      },
      onPanResponderRelease: (_, { dx }) => {
        if (isPaying.current) return;
        if (dx > ENOUGH) latest.current.slide(TRAVEL, latest.current.pay);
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

/** A browser would scroll the page by the same finger. */
const inBrowser = { touchAction: 'none' } as ViewStyle;

const font = { fontFamily: HeroicCondensed.Bold, fontSize: 22, lineHeight: 26 };

const styles = StyleSheet.create({
  track: {
    width: TRACK,
    height: KNOB + 2 * MARGIN,
    justifyContent: 'center',
    borderRadius: 30,
    backgroundColor: colors.identity.rideDiamondGreen,
  },
  label: { paddingLeft: KNOB + 2 * MARGIN, paddingRight: 20 },
  knob: {
    position: 'absolute',
    left: MARGIN,
    width: KNOB,
    height: KNOB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: KNOB / 2,
    backgroundColor: colors.identity.white,
    userSelect: 'none',
  },
});
