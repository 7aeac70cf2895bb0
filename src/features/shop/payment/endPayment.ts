import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { getErrorModalToShowFromErrorCode } from '@/core/alerts/errorModals';
import { appSelect } from '@/core/store/select';
import { dropBasketAndEndPurchaseFlow } from '@/features/shop/checkout/dropBasketAndEndPurchaseFlow';
import type { PlaceOrderStatusResult } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors, setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { handleOrderPlaced } from '@/features/shop/receipt/handleOrderPlaced';
import { navigationService } from '@/navigation/navigationService';
import { TIMEOUT } from '@/server/requests/deadline';
import type { RequestFailure } from '@/server/requests/serverRequests';

import { awaitOrder } from './awaitOrder';
import {
  changeOpenPayment,
  forgetOpenPayment,
  isCurrentPurchase,
  type OpenPayment,
} from './openPayment';

const { MobilePaySubscription } = PaymentMethod;

/** Tells the buyer that the result of the payment is not known yet, so that nobody pays twice. */
export function alertPaymentIsOpen() {
  void showAlert({ title: 'PaymentOpenTitle', text: 'PaymentOpenText', animation: 'TIME_OUT' });
}

/** Handles the result of a payment for which the buyer waits. Returns whether the order is placed. */
export function* endPayment(payment: OpenPayment, result: PlaceOrderStatusResult) {
  if (result.status === 'Succeeded') {
    yield* call(handleOrderPlaced, payment, result);
    return true;
  }
  yield* put(setPaymentUrl(''));
  if (result.status === 'FailedCancelled') {
    yield* call(forgetOpenPayment, payment.basketId);
    // Without an agreement nothing was paid, so the buyer can choose another payment method.
    if ((yield* appSelect(purchaseSelectors.paymentMethod)) === MobilePaySubscription) {
      navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE']);
    } else if (yield* appSelect(isCurrentPurchase(payment))) {
      yield* call(dropBasketAndEndPurchaseFlow);
    }
    void showAlert({ text: 'AppSwitchPaymentCancelled' });
  } else alertPaymentIsOpen();
  return false;
}

/** An error code: the basket is paid, but its order cannot be placed. It must not be paid again. */
const UNUSABLE_BASKET_CODE = 5000;
/** If the request has reached the server, the server knows the payment after this time. */
const SERVER_DELAY_MS = 8000;

/**
 * Handles a failed payment request. The server may have made the payment without answering, so it
 * is asked before the buyer sees an alert. Returns whether the order is placed.
 */
export function* explainPaymentFailure(
  payment: OpenPayment,
  { why, message, errorCode }: Pick<RequestFailure, 'why' | 'message' | 'errorCode'>,
) {
  const isRefused = why === 'refused';
  const result = yield* call(awaitOrder, payment, isRefused ? 0 : SERVER_DELAY_MS);
  if (result.status !== 'None' && result.status !== 'Failed') {
    return yield* endPayment(payment, result);
  }

  yield* put(setPaymentUrl(''));
  if (isRefused) yield* call(forgetOpenPayment, payment.basketId);
  else if (result.status === 'None') {
    yield* call(changeOpenPayment, payment, { isUnanswered: message === TIMEOUT });
    alertPaymentIsOpen();
    return false;
  }
  void showAlert({
    text: isRefused ? { raw: message } : 'ErrorTextGeneric',
    animation: getErrorModalToShowFromErrorCode(errorCode),
  });
  if (errorCode === UNUSABLE_BASKET_CODE) yield* call(dropBasketAndEndPurchaseFlow);
  return false;
}
