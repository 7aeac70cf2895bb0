import type { PaymentMethodName } from '@/features/shop/purchase/purchaseContexts';

/** Starts a payment on the payment page or in the payment app. `creditCardId`: a saved card. */
export const startPaymentRequest = (
  paymentMethod: PaymentMethodName,
  creditCardId: string | null = null,
) => ({ type: 'START_PAYMENT_REQUEST' as const, paymentMethod, creditCardId });

/** Pays directly with a saved card. `onError` is called when the buyer can try again. */
export const quickPurchaseRequest = (onError: () => void, creditCardId: string) => ({
  type: 'QUICK_PURCHASE_REQUEST' as const,
  onError,
  creditCardId,
});

/** Whether to save the new card for the next purchase. */
export const setSaveCreditCardRequest = (save: boolean) => ({
  type: 'SET_SAVE_CREDIT_CARD_REQUEST' as const,
  save,
});
