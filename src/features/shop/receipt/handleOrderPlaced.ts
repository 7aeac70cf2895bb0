import { call, put } from 'typed-redux-saga';

import { continueOnError } from '@/core/sagas/continueOnError';
import { hideSpinners } from '@/core/sagas/spinnersSlice';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { scheduleReviewFlowRequest } from '@/features/more/review/reviewActions';
import { trackAddedPayment } from '@/features/seasonCards/payment/showAddPaymentReceipt';
import type { PlaceOrderStatusResult } from '@/features/shop/openPayments/getBasketPlaceOrderStatus';
import type { OpenPayment } from '@/features/shop/openPayments/openPayment';
import {
  isForExistingCard,
  PURCHASE_FLOW_CONTEXT,
  type PurchaseContext,
} from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { loadPurchasedItems } from './loadPurchasedItems';
import { showPurchase } from './showPurchase';

const { ADD_CARD, SINGLE_RIDE } = PURCHASE_FLOW_CONTEXT;

/**
 * Called when the order for which the buyer waits is placed. Shows what was bought, and loads the
 * account meanwhile. The purchase counts as successful, also when one of these steps fails.
 */
export function* handleOrderPlaced(
  payment: OpenPayment,
  { purchasedProducts }: PlaceOrderStatusResult,
) {
  const context: PurchaseContext = yield* appSelect(purchaseSelectors.purchaseContext);
  const before = yield* appSelect(mitVeloraSelector.tickets);
  // At once, because the checkout has just closed: otherwise the page below it shows for a moment.
  yield* call(continueOnError, showPurchase, { payment, products: purchasedProducts, before });
  yield* put(hideSpinners());

  if (isForExistingCard(context)) {
    yield* call(loadPurchasedItems, payment);
    if (context === ADD_CARD) yield* call(trackAddedPayment);
    return;
  }
  yield* call(loadPurchasedItems, payment, purchasedProducts);
  // Who has bought a ride is about to show the ticket.
  if (context !== SINGLE_RIDE) yield* put(scheduleReviewFlowRequest());
}
