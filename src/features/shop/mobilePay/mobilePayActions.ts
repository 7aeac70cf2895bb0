/** The payment app has sent the visitor back: "successful", "rejected" or "failed". */
export const mobilePayAppstartFinalizeOrderRequest = (status: string) => ({
  type: 'MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST' as const,
  status,
});

/** The same for a season card's subscription; the address names the transaction. */
export const mobilePaySubscriptionFinalizePurchase = (url: string) => ({
  type: 'MOBILE_PAY_SUBSCRPTION_FINALIZE_PURCHASE_REQUEST' as const,
  url,
});

/** An agreement may also be settled without its page: whoever comes back by hand is looked after. */
export const mobilePaySubscriptionForegroundListenerRequest = () => ({
  type: 'MOBILE_PAY_SUBSCRIPTION_FOREGROUND_LISTENER_REQUEST' as const,
});

/** Leaves for the payment app; `redirectUrl` is where the park's server wants the buyer to pay. */
export const mobilePayPaymentRequest = (redirectUrl: string) => ({
  type: 'MOBILE_PAY_REQUEST_PAYMENT' as const,
  redirectUrl,
});

/** The buyer is back and has changed his mind. */
export const mobilePayPaymentCancel = () => ({
  type: 'MOBILE_PAY_APP_PAYMENTS_CANCEL_MP_PAYMENT' as const,
});
