/** The timeout of requests that pay, place an order or load what was bought. */
export const CHECKOUT_TIMEOUT_MS = 90_000;
