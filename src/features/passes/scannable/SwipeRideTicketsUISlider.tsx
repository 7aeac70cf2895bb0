import { memo, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { copyAndShow } from '@/core/alerts/copyAndShow';
import { getDeviceHeight } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { Button } from '@/ui/buttons/Button';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import { SwipeSheet } from './SwipeSheet';

type Props = {
  visualId: string;
  ticketUsed: boolean;
  /** False while the time of its use must stay in sight. */
  ticketHasExpired: boolean;
  setCarouselEnabled: (isEnabled: boolean) => void;
};

const isShort = getDeviceHeight() < 700;
const isCompact = (ticketHasExpired: boolean) => isShort && !ticketHasExpired;

/** Of the bar at the bottom, which covers the end of the page. */
export const barHeight = (ticketHasExpired: boolean) => (isCompact(ticketHasExpired) ? 80 : 200);

/** Uses up a ticket at a ride without a scanner: the bar below its page, and the sheet with the swipe. */
export const SwipeRideTicketsUISlider = memo(function SwipeRideTicketsUISlider({
  visualId,
  ticketUsed,
  ticketHasExpired,
  setCarouselEnabled,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const [isAsked, setAsked] = useState(false);
  // The park may know better than an answer that was lost.
  const isOpen = isAsked && !ticketUsed;
  useEffect(() => {
    if (!isOpen) return;
    setCarouselEnabled(false);
    return () => setCarouselEnabled(true);
  }, [isOpen, setCarouselEnabled]);

  const copy = () => {
    if (!persistentStorage.toggleClipboard.get()) return;
    void copyAndShow(visualId, 'Visual ID copied to clipboard');
  };
  return (
    <>
      <View style={[styles.bar, { height: barHeight(ticketHasExpired), paddingBottom: bottom }]}>
        {!isCompact(ticketHasExpired) && (
          <Button
            caps
            theme="light"
            size="buttonLarger"
            titleId={
              ticketUsed
                ? 'SwipeRideTicketActivateButtonTitleDisabled'
                : 'SwipeRideTicketActivateButtonTitle'
            }
            disabled={ticketUsed}
            buttonHeightOverride={56}
            style={styles.button}
            onPress={() => setAsked(true)}
          />
        )}
        <Pressable accessible={false} tabIndex={-1} onLongPress={copy}>
          <TextPlain center text={visualId} color={colors.identity.shopButtonGrey} />
        </Pressable>
      </View>
      {isOpen && (
        <Animated.View
          entering={FadeInDown.duration(300)}
          exiting={FadeOut.duration(300)}
          style={styles.over}
        >
          <SwipeSheet visualId={visualId} onClose={() => setAsked(false)} />
        </Animated.View>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  bar: {
    ...boxShadow,
    position: 'absolute',
    bottom: 0,
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: colors.identity.white,
  },
  button: { height: 56, minWidth: 260, borderRadius: 28 },
  over: StyleSheet.absoluteFill,
});
