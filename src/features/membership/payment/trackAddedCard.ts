/*
 * Gathers the season card, the payment method and the basket id from the store and sends them to
 * tracking as one renewal purchase. It changes nothing in the store.
 */
import { appSelect } from '@/core/store/select';
import type { TrackedProduct } from '@/engagement/tracking/commerceTexts';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { membershipPaymentSelectors } from './membershipPaymentSlice';

/** Reports the new payment method of a season card as a purchase for 0 kroner. */
export function* trackAddedCard() {
  const visualId = yield* appSelect(membershipPaymentSelectors.visualId);
  const card = yield* appSelect(veloraCardByIdSelector(visualId));
  // If the card is not found, the purchase is still reported, with empty id and title.
  const item: TrackedProduct = {
    productId: card?.kind ?? '',
    title: card?.pageTitle ?? '',
    quantity: 1,
    price: 0,
  };
  // Without a stored method, credit card is reported. After startPayment the basket id is the
  // EncryptedId of its reply.
  trackingServices.trackPurchase({
    total: 0,
    items: [item],
    currency: 'DKK',
    category: 'Renewal',
    paymentMethod: (yield* appSelect(purchaseSelectors.paymentMethod)) ?? PaymentMethod.CreditCard,
    basketId: yield* appSelect(membershipPaymentSelectors.basketId),
  });
}
