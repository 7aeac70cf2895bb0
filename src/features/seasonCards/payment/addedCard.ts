/*
 * Builds the tracking report for a changed payment method from what the store holds at that
 * moment. It must therefore run while `visualId` and `basketId` still belong to that payment. An
 * unknown card gives empty texts, and a missing payment method counts as a credit card.
 */
import type { AppState } from '@/core/store/appState';
import type { TrackedPurchase } from '@/engagement/tracking/commerceTexts';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { membershipPaymentSelectors } from './membershipPaymentSlice';

/** The new payment method of a season card, reported as a purchase for 0 kroner. */
export function addedCard(state: AppState): TrackedPurchase {
  const card = veloraCardByIdSelector(membershipPaymentSelectors.visualId(state))(state);
  return {
    total: 0,
    items: [{ productId: card?.kind ?? '', title: card?.pageTitle ?? '', quantity: 1, price: 0 }],
    currency: 'DKK',
    category: 'Renewal',
    paymentMethod: purchaseSelectors.paymentMethod(state) ?? PaymentMethod.CreditCard,
    basketId: membershipPaymentSelectors.basketId(state),
  };
}
