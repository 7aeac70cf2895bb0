import type { OpenPayment, PaymentReport } from './openPayment';

/** The bank's page has ended and says what became of the payment. */
export const placeOrderRequest = (report: PaymentReport) => ({
  type: 'PLACE_ORDER_REQUEST' as const,
  report,
});

/**
 * The buyer may have paid: a link says so (`isReported`), or the buyer comes back. Asks the server, and
 * shows the result if there is one.
 */
export const settlePaymentRequest = (payment: OpenPayment, isReported = false) => ({
  type: 'SETTLE_PAYMENT_REQUEST' as const,
  payment,
  isReported,
});

/** The buyer has cancelled the payment on the bank's page. */
export const paymentPageCancelled = () => ({ type: 'PAYMENT_PAGE_CANCELLED' as const });

/** The buyer cancels the payment after returning from the payment app. */
export const mobilePayPaymentCancel = () => ({
  type: 'MOBILE_PAY_APP_PAYMENTS_CANCEL_MP_PAYMENT' as const,
});

/** There is a payment without a result. The app begins to ask about it in the background. */
export const paymentIsOpen = () => ({ type: 'PAYMENT_IS_OPEN' as const });
