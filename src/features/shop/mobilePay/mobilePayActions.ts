/**
 * The payment app has returned the buyer. `status` is "successful", "rejected" or "failed", or missing if
 * only the server knows.
 */
export const mobilePayAppstartFinalizeOrderRequest = (status?: string) => ({
  type: 'MOBILE_PAY_APPSTART_FINALIZE_ORDER_REQUEST' as const,
  status,
});

/** The same for the subscription of a season card. The address contains the transaction id. */
export const mobilePaySubscriptionFinalizePurchase = (url: string) => ({
  type: 'MOBILE_PAY_SUBSCRPTION_FINALIZE_PURCHASE_REQUEST' as const,
  url,
});

/** Checks the payment when the buyer returns to the app without a link from the agreement page. */
export const mobilePaySubscriptionForegroundListenerRequest = () => ({
  type: 'MOBILE_PAY_SUBSCRIPTION_FOREGROUND_LISTENER_REQUEST' as const,
});

/** Opens the payment app. `redirectUrl` is the payment's address from the server. */
export const mobilePayPaymentRequest = (redirectUrl: string) => ({
  type: 'MOBILE_PAY_REQUEST_PAYMENT' as const,
  redirectUrl,
});
