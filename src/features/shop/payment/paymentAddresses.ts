import type { PaymentReport } from '@/features/shop/openPayments/openPayment';
import { getPath, getQueryValue } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { getServerUrl } from '@/server/requests/serverApi';

/**
 * Whether a payment page may open this address. Buyers confirm a payment on their bank's own page,
 * so every secure site is allowed.
 */
export function isPaymentSite(url: string): boolean {
  // Content that the page itself has made, often for a frame.
  if (/^(about|blob|data):/i.test(url)) return true;
  const origin = parseWebUrl(url)?.origin;
  return !!origin && (/^https:/.test(origin) || origin === parseWebUrl(getServerUrl())?.origin);
}

/** The id of the payment that has this page, or this address in the payment app. */
export const readPaymentId = (url: string) =>
  getQueryValue(url, 'id') ?? getQueryValue(url, 'payment_id') ?? undefined;

/** Reads the address that ends an agreement: on the agreement's page, or as a link. */
export const readAgreement = (url: string): PaymentReport => ({
  transactionId: getQueryValue(url, 'transactionId') ?? '',
  status: 'ok',
  error: null,
});

/** Reads the result of the payment from the page's address. Undefined while the buyer is paying. */
export function readPaymentEnd(url: string): PaymentReport | 'cancelled' | undefined {
  if (!parseWebUrl(url)) return undefined;
  const path = getPath(url);
  const read = (name: string) => getQueryValue(url, name) ?? '';
  if (path.endsWith('/app/purchaseRedirect')) {
    return {
      transactionId: read('transactionId'),
      status: read('status'),
      error: read('error'),
      externalId: read('externalId'),
    };
  }
  if (path.endsWith('/app/purchaseCancel')) return 'cancelled';
  return path.includes('abonnement/betaling') ? readAgreement(url) : undefined;
}
