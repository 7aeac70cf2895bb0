import { buildValues } from '@/core/config/buildConfig';
import { getPath, getQueryValue } from '@/navigation/links/urlQuery';
import { parseWebUrl } from '@/navigation/links/webUrl';
import { getServerUrl } from '@/server/requests/serverApi';

import type { PaidOrder } from './paymentActions';

/** Whether a payment page may open this address. The build lists the allowed sites. */
export function isPaymentSite(url: string): boolean {
  if (url === 'about:blank') return true;
  const origin = parseWebUrl(url)?.origin;
  if (!origin) return false;
  const sites = [...(buildValues.PAYMENT_ORIGINS ?? []), parseWebUrl(getServerUrl())?.origin ?? ''];
  return sites.some((site) => (site.endsWith('//') ? origin.startsWith(site) : origin === site));
}

/** The id of the payment that has this page, or this address in the payment app. */
export const readPaymentId = (url: string) =>
  getQueryValue(url, 'id') ?? getQueryValue(url, 'payment_id') ?? undefined;

type PaymentPageEnd =
  | { kind: 'paid'; order: PaidOrder }
  | { kind: 'cancelled' }
  | { kind: 'agreed'; url: string };

/** Reads the result of the payment from the page's address. Undefined while the buyer is paying. */
export function readPaymentEnd(url: string): PaymentPageEnd | undefined {
  if (!parseWebUrl(url)) return undefined;
  const path = getPath(url);
  const read = (name: string) => getQueryValue(url, name) ?? '';
  if (path.endsWith('/app/purchaseRedirect')) {
    const order = {
      transactionId: read('transactionId'),
      status: read('status'),
      error: read('error'),
      externalId: read('externalId'),
    };
    return { kind: 'paid', order };
  }
  if (path.endsWith('/app/purchaseCancel')) return { kind: 'cancelled' };
  return path.includes('abonnement/betaling') ? { kind: 'agreed', url } : undefined;
}
