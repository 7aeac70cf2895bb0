import { useIsFocused } from '@react-navigation/native';
import { memo, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { copyAndShow } from '@/core/alerts/copyAndShow';
import { getDeviceHeight } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { stackMoves } from '@/platform/stackMotion';
import { Button } from '@/ui/buttons/Button';
import { useBackButtonHeld } from '@/ui/sheets/useBackButtonHeld';
import { TextPlain } from '@/ui/text/TextPlain';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import { SwipeSheet } from './SwipeSheet';

type Props = {
  visualId: string;
  ticketUsed: boolean;
  /** False while staff may still want to see when the ticket was used. */
  ticketHasExpired: boolean;
  /** Called when the sheet opens and when it closes. */
  onSheet: (isOpen: boolean) => void;
};

const isShort = getDeviceHeight() < 700;
const isCompact = (ticketHasExpired: boolean) => isShort && !ticketHasExpired;

/** Height in points of the bar that covers the end of the page. */
export const barHeight = (ticketHasExpired: boolean) => (isCompact(ticketHasExpired) ? 80 : 200);

/** For rides without a scanner: a bar with a button, and a sheet to use the ticket by a swipe. */
export const SwipeRideTicketsUISlider = memo(function SwipeRideTicketsUISlider({
  visualId,
  ticketUsed,
  ticketHasExpired,
  onSheet,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const [isRequested, setRequested] = useState(false);
  // If the reply was lost, a later refresh may still mark the ticket as used.
  const isOpen = isRequested && !ticketUsed;
  useEffect(() => {
    if (!isOpen) return;
    onSheet(true);
    return () => onSheet(false);
  }, [isOpen, onSheet]);
  const bar = useRef<View>(null);
  const outOfReach = useOutOfReach(bar, isOpen);
  const close = () => setRequested(false);
  useBackButtonHeld(useIsFocused() && isOpen, close);

  const copy = () => {
    if (!persistentStorage.toggleClipboard.get()) return;
    void copyAndShow(visualId, 'Visual ID copied to clipboard');
  };
  return (
    <>
      <View
        ref={bar}
        {...outOfReach}
        style={[styles.bar, { height: barHeight(ticketHasExpired), paddingBottom: bottom }]}
      >
        {!isCompact(ticketHasExpired) && (
          <Button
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
            onPress={() => setRequested(true)}
          />
        )}
        <Pressable accessible={false} tabIndex={-1} onLongPress={copy}>
          <TextPlain center text={visualId} color={colors.identity.shopButtonGrey} />
        </Pressable>
      </View>
      {isOpen && (
        <Animated.View
          // In a browser the sheet slides up by itself, and must be visible at once to get the focus.
          entering={stackMoves ? FadeInDown.duration(300) : undefined}
          exiting={FadeOut.duration(300)}
          style={styles.over}
        >
          <SwipeSheet visualId={visualId} onClose={close} />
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
  button: { height: 56, minWidth: 260 },
  over: StyleSheet.absoluteFill,
});
