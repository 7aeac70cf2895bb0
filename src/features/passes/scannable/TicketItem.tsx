import { memo, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch } from '@/core/store/hooks';
import type { ProfileTicket } from '@/features/member/profile/assembleProfile';
import { letsInAgain } from '@/features/member/profile/letsInAgain';
import { BarCode } from '@/features/passes/barcode/BarCode';
import { useCode } from '@/features/passes/barcode/useCode';
import { getRideTicketRequest } from '@/features/passes/rideTickets/rideTicketActions';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { Button } from '@/ui/buttons/Button';
import { DOTS_HEIGHT } from '@/ui/carousel/dotsHeight';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { ParsedTextHtml } from '@/ui/text/ParsedTextHtml';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { FirstUse } from './FirstUse';
import { Receipt } from './Receipt';
import { barHeight, SwipeRideTicketsUISlider } from './SwipeRideTicketsUISlider';
import { TicketHead } from './TicketHead';
import { UpgradeTicketButton } from './UpgradeTicketButton';
import { useShareTicket } from './useShareTicket';
import { useTicketPage } from './useTicketPage';

type Props = {
  ticket: ProfileTicket;
  /** This page is the one on the screen, not a neighbour. */
  isInFront: boolean;
  /** The ticket was just bought. */
  receipt: boolean;
  /** Turns off swiping between tickets while the user swipes to use one. */
  setCarouselEnabled: (isEnabled: boolean) => void;
};

const textColor = colors.identity.shopButtonGrey;

/** The page of one ticket: barcode, description and buttons. */
export const TicketItem = memo(function TicketItem({
  ticket: opened,
  isInFront,
  receipt,
  setCarouselEnabled,
}: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const about = useTicketPage(opened);
  const { ticket, product, isForRide, isSwiped, hasSwipe, isUsed, usedAt, hasExpired } = about;
  const { visualId } = ticket;
  const { page, sharing, share } = useShareTicket(ticket.title);
  const [isCovered, setCovered] = useState(false);
  const outOfReach = useOutOfReach(page, isCovered);
  const noteSheet = useCallback(
    (isOpen: boolean) => {
      setCovered(isOpen);
      setCarouselEnabled(!isOpen);
    },
    [setCarouselEnabled],
  );

  const mayChange = isForRide && !receipt && (!isUsed || !hasExpired);
  useEffect(() => {
    if (isInFront && mayChange) dispatch(getRideTicketRequest(visualId));
  }, [dispatch, isInFront, mayChange, visualId]);

  useCode(isInFront, isSwiped || isUsed || Boolean(ticket.imageUrl));

  const mayShare = !isSwiped && !isUsed && !letsInAgain(ticket) && Boolean(ticket.imageUrl);
  const isSpent = isUsed && isForRide;
  const below = hasSwipe ? barHeight(hasExpired) : 0;
  return (
    <View style={styles.page}>
      <View
        ref={page}
        {...outOfReach}
        collapsable={false}
        style={[sharing ? styles.picture : styles.whole, isSpent && styles.spent]}
      >
        <Img
          aria-hidden
          imageConfig={images.variraDetailBgGold}
          resizeMode="stretch"
          style={[styles.paper, isSpent && styles.faded]}
        />
        <OverflowScrollView
          showsVerticalScrollIndicator={false}
          scrollEnabled={sharing ? false : undefined}
          style={[styles.scroll, !sharing && { marginBottom: bottom + DOTS_HEIGHT }]}
          contentContainerStyle={[
            styles.content,
            sharing ? styles.shared : { paddingBottom: 30 + below },
          ]}
        >
          {!isSwiped && (
            <BarCode
              imageUrl={ticket.imageUrl}
              visualId={visualId}
              validFor={ticket.validFor}
              sharing={sharing}
              ticketUsed={isUsed}
              ticketInitialUseDate={usedAt}
            />
          )}
          <TicketHead about={about} />
          {isSwiped && isUsed && !hasExpired && <FirstUse time={usedAt} />}
          {!isSwiped && product?.usageDescription && (
            <ParsedTextHtml
              center
              fontSize={16}
              text={product.usageDescription}
              color={textColor}
            />
          )}
          {isSwiped && !isUsed && (
            <ParsedTextHtml
              center
              fontSize={16}
              textId="SwipeRideTicketUsageDescription"
              color={textColor}
            />
          )}
          {!sharing && <UpgradeTicketButton ticket={ticket} />}
          {mayShare && !sharing && (
            <Button
              titleId="SingleRideShareTicket"
              outerStyle={styles.share}
              style={styles.button}
              onPress={share}
            />
          )}
          {!sharing && !isSwiped && product?.usageDisclaimer && (
            <ParsedTextHtml center text={product.usageDisclaimer} color={textColor} />
          )}
          {receipt && !sharing && !(isSwiped && isUsed) && <Receipt />}
        </OverflowScrollView>
        {sharing && (
          <TextPlain
            center
            size="small"
            textId="ShareTicketDisclaimer"
            color={textColor}
            style={styles.warning}
          />
        )}
      </View>
      {hasSwipe && (
        <SwipeRideTicketsUISlider
          visualId={visualId}
          ticketUsed={isUsed}
          ticketHasExpired={hasExpired}
          onSheet={noteSheet}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
  whole: { flex: 1, backgroundColor: colors.identity.white },
  /** Style of the shared picture: a ticket with round corners and no background. */
  picture: {
    height: 600,
    overflow: 'hidden',
    borderRadius: 40,
    backgroundColor: colors.identity.white,
  },
  paper: covering,
  spent: { backgroundColor: colors.identity.greyUltraLight },
  faded: { opacity: 0.5 },
  scroll: { flex: 1 },
  content: { alignItems: 'center', gap: 16, paddingTop: 44, paddingHorizontal: 35 },
  shared: { paddingTop: 25 },
  /** Below the texts, which may be longer than the picture. */
  warning: { paddingTop: 10, paddingBottom: 70, paddingHorizontal: 35 },
  share: { marginTop: 8 },
  button: { minWidth: 220 },
});
