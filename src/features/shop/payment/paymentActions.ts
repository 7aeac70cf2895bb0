import type { PaymentMethodName } from '@/features/shop/purchase/purchaseContexts';

/** Starts a payment on the payment page or in the payment app; `creditCardId` names a saved card. */
export const startPaymentRequest = (
  paymentMethod: PaymentMethodName,
  creditCardId: string | null = null,
) => ({ type: 'START_PAYMENT_REQUEST' as const, paymentMethod, creditCardId });

/** Pays with a saved card at once. `onError`: the buyer may try again. */
export const quickPurchaseRequest = (onError: () => void, creditCardId: string) => ({
  type: 'QUICK_PURCHASE_REQUEST' as const,
  onError,
  creditCardId,
});

/** The new card is to be offered next time. */
export const setSaveCreditCardRequest = (save: boolean) => ({
  type: 'SET_SAVE_CREDIT_CARD_REQUEST' as const,
  save,
});

/** What the payment page or the payment app has answered. */
export type PaidOrder = {
  transactionId: string;
  status: string;
  error: string | null;
  externalId?: string;
  /** None for the payment page. */
  paymentMethod?: PaymentMethodName;
};

/** The buyer has paid: the order is placed with that payment. */
export const placeOrderRequest = (order: PaidOrder) => ({
  type: 'PLACE_ORDER_REQUEST' as const,
  order,
});

/** The last payment may have come to an end: whatever that is takes its course. */
export const settlePaymentRequest = () => ({ type: 'SETTLE_PAYMENT_REQUEST' as const });
