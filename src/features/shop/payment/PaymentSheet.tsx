import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { useOccupied } from '@/core/interruptions/useOccupied';
import { useGetText } from '@/core/language/useGetText';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { CreditCardRecord } from '@/features/shop/purchase/assembleCreditCards';
import { navigationService } from '@/navigation/navigationService';
import { buyerQuestions } from '@/navigation/scenes/checkoutScenes';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PaymentRow, ROW_HEIGHT } from './PaymentRow';
import { Swiper } from './Swiper';

const trackTap = (label: string) =>
  trackingServices.trackClick({ label, type: 'button', timestamp: new Date().toString() });

/** Adds the first slash to a path on the park's server if it is missing. */
const toAddress = (picture: string) => (/^(http|\/)/.test(picture) ? picture : `/${picture}`);

/** "XXXXXXXXXXXX9012" becomes "**** 9012": the last digits tell the cards apart. */
const shortenMask = (maskedPan: string) => maskedPan.replace(/[X*•]{4,}\s*/gi, ' **** ').trim();

type SavedCard = Pick<
  CreditCardRecord,
  'id' | 'typeName' | 'typeImage' | 'maskedPan' | 'expired'
> & {
  /** The user can pay with a swipe. Other cards open the payment page. */
  canQuickPurchase?: boolean;
};

type Props = {
  cards: readonly SavedCard[];
  hasMobilePay: boolean;
  /** The text on the swipe button. */
  swipeLabel: string;
  choices: {
    payInApp: () => void;
    payWithNewCard: () => void;
    payWithCardOnPage?: (cardId: string) => void;
    payAtOnce: (cardId: string, onError: () => void) => void;
  };
  /** Says where the receipt goes. */
  address?: ReactNode;
  /** Explains why the user cannot pay now, and disables all payment methods. */
  obstacle?: ReactNode;
};

/** The list of payment methods. Saved cards can pay here with a swipe; the others open a page. */
export function PaymentSheet({
  cards: all,
  hasMobilePay,
  swipeLabel,
  choices,
  address,
  obstacle,
}: Props) {
  useOccupied('payment');
  const getText = useGetText();
  const cards = all.filter(({ expired }) => !expired);
  const [wantedId, setChosenId] = useState('');
  // The chosen card may have been removed from the list.
  const chosenId = cards.some(({ id }) => id === wantedId) ? wantedId : '';
  const [isPaying, setIsPaying] = useState(false);
  const progress = useProgress(Boolean(chosenId));

  // Closes the earlier questions, so that going back does not show them again.
  useEffect(() => navigationService.removeFromFlow(buyerQuestions), []);

  const choose = ({ id, canQuickPurchase }: SavedCard) => {
    if (isPaying) return;
    if (!canQuickPurchase) {
      choices.payWithCardOnPage?.(id);
      return;
    }
    trackTap('KreditKort');
    setChosenId(chosenId ? '' : id);
  };
  const pay = (release: () => void) => {
    setIsPaying(true);
    choices.payAtOnce(chosenId, () => {
      setIsPaying(false);
      release();
    });
  };
  const rows = [
    hasMobilePay && {
      key: 'MobilePay',
      text: getText('PaymentTypeMobilePay'),
      picture: <Img imageConfig={images.mobilePayColor} width={28} />,
      onPress: () => {
        trackTap('MobilePay');
        choices.payInApp();
      },
    },
    {
      key: 'new',
      text: getText('PaymentTypeCreditCard'),
      picture: <Img imageConfig={images.creditCard} />,
      onPress: () => {
        trackTap(getText('PaymentTypeCreditCard'));
        choices.payWithNewCard();
      },
    },
    ...cards.map((card) => ({
      key: card.id,
      text: `${card.typeName} ${shortenMask(card.maskedPan)}`,
      picture: card.typeImage ? (
        <ImgNetwork contentFit="contain" url={toAddress(card.typeImage)} />
      ) : (
        <Img imageConfig={images.creditCard} />
      ),
      onPress: () => choose(card),
      isChosen: card.id === chosenId,
    })),
  ].filter((row) => row !== false && row !== undefined);

  return (
    <UISelectSlider showBackButton={!isPaying} contentContainerStyle={styles.panel}>
      <PageTitle adjustsFontSizeToFit numberOfLines={2} titleId="PaymentPurchaseTitle" />
      {getText('PaymentPurchaseSubtitle') !== '' && (
        <TextPlain
          center
          numberOfLines={2}
          size="medium"
          textId="PaymentPurchaseSubtitle"
          color={colors.identity.shopGrey}
        />
      )}
      {address}
      {obstacle}
      <ScrollView style={styles.list} scrollEnabled={!chosenId}>
        {rows.map(({ key, ...row }, index) => (
          <Collapsing
            key={key}
            isAway={chosenId !== '' && key !== chosenId}
            height={key === chosenId ? ROW_HEIGHT : collapse(progress, ROW_HEIGHT)}
          >
            {index > 0 && key !== chosenId && <View style={styles.rule} />}
            <PaymentRow {...row} disabled={Boolean(obstacle)} />
          </Collapsing>
        ))}
      </ScrollView>
      <Animated.View style={[styles.swipe, { height: Animated.multiply(progress, SWIPE_HEIGHT) }]}>
        {chosenId !== '' && !obstacle && <Swiper label={swipeLabel} onPay={pay} />}
      </Animated.View>
    </UISelectSlider>
  );
}

type CollapsingProps = {
  isAway: boolean;
  height: number | Animated.AnimatedInterpolation<number>;
  children: ReactNode;
};

function Collapsing({ isAway, height, children }: CollapsingProps) {
  const view = useRef<View>(null);
  const outOfReach = useOutOfReach(view, isAway);
  return (
    <Animated.View ref={view} {...outOfReach} style={[styles.row, { height }]}>
      {children}
    </Animated.View>
  );
}

/** Animates between 0 (all payment methods) and 1 (only the chosen card with the swipe button). */
function useProgress(isChosen: boolean) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(progress, {
      toValue: isChosen ? 1 : 0,
      duration: 500,
      easing: Easing.linear,
      // The native driver cannot animate heights.
      useNativeDriver: false,
    }).start();
  }, [isChosen, progress]);
  return progress;
}

const collapse = (progress: Animated.Value, height: number) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });

const SWIPE_HEIGHT = 118;

const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 32, paddingBottom: 20 },
  list: {
    alignSelf: 'stretch',
    flexGrow: 0,
    marginTop: 18,
    maxHeight: getDeviceHeight() - 180 - SWIPE_HEIGHT,
  },
  row: { overflow: 'hidden' },
  rule: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: StyleSheet.hairlineWidth,
    backgroundColor: colors.identity.goldLight,
  },
  swipe: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
