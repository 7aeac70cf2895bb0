import { delay, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';

import { MEMBERSHIP_PAYMENT_CONTEXT, membershipPaymentSelectors } from './membershipPaymentSlice';

/** Shows that the season card has its new payment method. */
export function* showAddPaymentReceipt() {
  const context = yield* appSelect(membershipPaymentSelectors.context);
  const changedCard = context === MEMBERSHIP_PAYMENT_CONTEXT.CHANGE_PAYMENT;
  // Closes the sheets of the payment and of the season card, which would cover the receipt.
  navigationService.popToTab();
  yield* put(appLinkRequest(revurozavaScenes.getMembershipAddPaymentSuccessScene(changedCard)));
}

/** Reports a new payment method to analytics, but not one that replaces another. */
export function* trackAddedPayment() {
  yield* delay(500);
  const context = yield* appSelect(membershipPaymentSelectors.context);
  const visualId = yield* appSelect(membershipPaymentSelectors.visualId);
  if (context === MEMBERSHIP_PAYMENT_CONTEXT.CHANGE_PAYMENT || !visualId) return;
  const card = yield* appSelect(veloraCardByIdSelector(visualId));
  trackingServices.trackAddSubscription(card?.kind);
}
