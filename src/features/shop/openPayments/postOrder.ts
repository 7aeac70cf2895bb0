import { CHECKOUT_TIMEOUT_MS } from '@/features/shop/purchase/checkoutTimeout';

import { askAboutPayment } from './askAboutPayment';
import type { OpenPayment, PaymentReport } from './openPayment';
import type { PlaceOrderWire } from './orderWire';

function toWire({ way }: OpenPayment, report: PaymentReport): PlaceOrderWire {
  const { transactionId, status, error, externalId = '' } = report;
  const outcome = { Status: status, Error: error };
  return way === 'app'
    ? { ExternalTransactionId: transactionId, ...outcome }
    : { TransactionId: transactionId, ...outcome, ExternalId: externalId };
}

/** Asks the server to place the order of a payment. It refuses if nothing was paid. */
export const postOrder = (payment: OpenPayment, report: PaymentReport) =>
  askAboutPayment(payment, '/WebShop/AppShopCheckout/PlaceOrderApp', toWire(payment, report), {
    timeout: CHECKOUT_TIMEOUT_MS,
  });
