import { StyleSheet, View } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import {
  getSavedCreditCardsRequest,
  resumeSubscriptionRequest,
} from '@/features/seasonCards/payment/membershipPaymentActions';
import {
  MEMBERSHIP_PAYMENT_CONTEXT,
  membershipPaymentContextSet,
  membershipPaymentVisualIdSet,
} from '@/features/seasonCards/payment/membershipPaymentSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { Button } from '@/ui/buttons/Button';

/** The buttons that are possible in the card's current state. */
export function SubscriptionActions({ card }: { card: CardCarouselItem }) {
  const dispatch = useAppDispatch();
  const { pass, visualId } = card;
  const { canChangePayment, canUnsubscribe, canResubscribe } = pass.details ?? {};
  const isRunning = !pass.isCancelled;
  const changePayment = () => {
    dispatch(membershipPaymentVisualIdSet(visualId));
    dispatch(membershipPaymentContextSet(MEMBERSHIP_PAYMENT_CONTEXT.CHANGE_PAYMENT));
    dispatch(getSavedCreditCardsRequest(true));
  };
  const actions = [
    {
      isOffered: isRunning && canChangePayment,
      titleId: 'AppMySubscriptionsAdministrateChangeCardButton',
      theme: 'light',
      onPress: changePayment,
    },
    {
      isOffered: canUnsubscribe,
      titleId: 'AppMySubscriptionsAdministrateCancelCardButton',
      theme: 'dark',
      onPress: () => dispatch(appLinkRequest(mitVeloraScenes.getCancelVeloraCardScene(card))),
    },
    {
      isOffered: isRunning && canResubscribe,
      titleId: 'AppMySubscriptionsAdministrateResumeCardButton',
      theme: 'dark',
      onPress: () => dispatch(resumeSubscriptionRequest(visualId)),
    },
    {
      isOffered: pass.isCancelled,
      titleId: 'AppMySubscriptionsAdministrateRenewSubscriptionButton',
      theme: 'dark',
      onPress: () => dispatch(appLinkRequest(revurozavaScenes.getMembershipAddPaymentScene(card))),
    },
  ] as const;
  return (
    <View style={styles.buttons}>
      {actions.map(
        ({ isOffered, ...button }) => isOffered && <Button key={button.titleId} {...button} />,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 14, marginHorizontal: 30 },
});
