import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetText } from '@/core/language/useGetText';
import type { AppState } from '@/core/store/appState';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { KindType } from '@/features/member/profile/profileTypes';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import type { SourcePass } from '@/features/passes/records/commonPass';
import { getSavedCreditCardsRequest } from '@/features/seasonCards/payment/membershipPaymentActions';
import { membershipPaymentSelectors } from '@/features/seasonCards/payment/membershipPaymentSlice';
import type { SceneProps } from '@/navigation/scenes/sceneConfig';
import { covering } from '@/ui/images/covering';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { PageTitle } from '@/ui/text/PageTitle';
import { colors } from '@/ui/theme/colors';

import { Fact } from './Fact';
import { SubscriptionActions } from './SubscriptionActions';

/** The saved payment card that pays for the season card. */
const payingCardOf = (pass: SourcePass | undefined) => (state: AppState) =>
  membershipPaymentSelectors.cards(state)?.find(({ id }) => id === pass?.paymentMethodId);

/** The subscription of one season card: its state, its payment and the possible actions. */
export function VeloraPassAdministrationScene({
  route,
}: SceneProps<'VELORA_PASS_ADMINISTRATION_SCENE'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const card = useAppSelector(veloraCardByIdSelector(route.params.visualId));
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const isPaidByCard =
    Boolean(card?.pass.paymentMethodId) && !card?.pass.details?.paymentIsMobilePay;
  // The saved cards may be loaded, but without a card that was added since then.
  const isCardUnknown = !useAppSelector(payingCardOf(card?.pass));
  const needsPaymentCards = isLoggedIn && isPaidByCard && isCardUnknown;
  useEffect(() => {
    if (needsPaymentCards) dispatch(getSavedCreditCardsRequest(false));
  }, [dispatch, needsPaymentCards]);
  return (
    <MitVeloraModal fullScreen>
      {card && (
        <ScrollView contentContainerStyle={{ paddingBottom: bottom + 24 }}>
          <Head card={card} />
          <Facts card={card} />
          <SubscriptionActions card={card} />
        </ScrollView>
      )}
    </MitVeloraModal>
  );
}

const faces: Partial<Record<string, typeof images.topPassBackroundGreen>> = {
  [KindType.SilverCard]: images.topPassBackroundSilver,
  [KindType.GoldCard]: images.topPassBackroundGold,
};

const Head = ({ card: { pass } }: { card: CardCarouselItem }) => (
  <View style={styles.head}>
    <Img
      aria-hidden
      imageConfig={faces[pass.kindType ?? ''] ?? images.topPassBackroundGreen}
      resizeMode="cover"
      style={styles.face}
    />
    <PageTitle size="xl" title={pass.passType} color={colors.identity.shopButtonGrey} />
  </View>
);

/** A long card number may continue on a second line, but its last digits stay together. */
const withBreak = (maskedPan: string) => maskedPan.replace(/(\S{8})(?=\d{4}$)/, '$1\u200B');

function Facts({ card: { pass, visualId } }: { card: CardCarouselItem }) {
  const getText = useGetText();
  const payingCard = useAppSelector(payingCardOf(pass));
  return (
    <View style={styles.facts}>
      <View style={styles.column}>
        <Fact
          labelId="AppMySubscriptionsHolderLabel"
          value={`${pass.firstName ?? ''} ${pass.lastName ?? ''}`.trim()}
        />
        <Fact labelId="AppMySubscriptionsAdministrateCardNrLabel" value={visualId} />
        <Fact labelId="AppMySubscriptionsActiveSinceLabel" value={pass.details?.activeFromDate} />
      </View>
      <View style={styles.column}>
        <Fact
          labelId="AppMySubscriptionsValidityLabel"
          value={getText(
            pass.isValid ? 'AppMySubscriptionsCardIsValid' : 'AppMySubscriptionsCardIsInValid',
          )}
        />
        {payingCard?.typeName && (
          <Fact labelId="AppMySubscriptionsAdministratePaymentLabel" value={payingCard.typeName} />
        )}
        <Fact
          labelId="AppMySubscriptionsAdministratePaymentMethodLabel"
          value={
            pass.details?.paymentIsMobilePay
              ? getText('AppMySubscriptionsAdministrateMobilePay')
              : payingCard && withBreak(payingCard.maskedPan)
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { height: 170, alignItems: 'center', justifyContent: 'center' },
  face: covering,
  facts: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 16,
    marginVertical: 26,
    marginHorizontal: 30,
  },
  column: { flex: 1, gap: 20 },
});
