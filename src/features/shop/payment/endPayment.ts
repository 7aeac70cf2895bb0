import { call, put } from 'typed-redux-saga';

import { showError, showErrorRawText, showErrorTitleText } from '@/core/alerts/alerts';
import { getErrorModalToShowFromErrorCode } from '@/core/alerts/errorModals';
import { textSelector } from '@/core/language/textSlice';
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
import { changeOpenPayment, forgetOpenPayment } from './openPayment';

const { MobilePaySubscription } = PaymentMethod;

/** Nobody knows yet: the buyer is not sent to pay once more. */
export function* tellPaymentIsOpen() {
  const getText = yield* appSelect(textSelector.getText);
  showErrorTitleText(getText, 'PaymentOpenTitle', 'PaymentOpenText', undefined, 'TIME_OUT');
}

/** What a payment has come to takes its course. Gives whether the order is placed. */
export function* endPayment(result: PlaceOrderStatusResult) {
  if (result.status === 'Succeeded') {
    yield* call(handleOrderPlaced, result);
    return true;
  }
  yield* put(setPaymentUrl(''));
  if (result.status === 'FailedCancelled') {
    yield* call(forgetOpenPayment);
    // An agreement that was not made costs nothing: the buyer may choose another way to pay.
    if ((yield* appSelect(purchaseSelectors.paymentMethod)) === MobilePaySubscription) {
      navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE']);
    } else yield* call(dropBasketAndEndPurchaseFlow);
    showError(yield* appSelect(textSelector.getText), 'AppSwitchPaymentCancelled');
  } else yield* call(tellPaymentIsOpen);
  return false;
}

/** The payment is made, and the order can no longer be: the basket must not be paid again. */
const BASKET_IS_DEAD = 5000;
/** A call that never arrived leaves no trace; one that did is known by then. */
const UNTIL_SEEN = 8000;

/**
 * The server may have done what it did not answer, or have done it at an earlier attempt: it is
 * asked before anything is said. Gives whether the order is placed.
 */
export function* explainPaymentFailure({
  why,
  message,
  errorCode,
}: Pick<RequestFailure, 'why' | 'message' | 'errorCode'>) {
  const isRefused = why === 'refused';
  const result = yield* call(awaitOrder, isRefused ? 0 : UNTIL_SEEN);
  if (result.status !== 'None' && result.status !== 'Failed') return yield* endPayment(result);

  yield* put(setPaymentUrl(''));
  if (!isRefused && result.status === 'None') {
    yield* call(changeOpenPayment, { isUnanswered: message === TIMEOUT });
    yield* call(tellPaymentIsOpen);
    return false;
  }
  const getText = yield* appSelect(textSelector.getText);
  const kind = getErrorModalToShowFromErrorCode(errorCode);
  showErrorRawText(getText, isRefused ? message : getText('ErrorTextGeneric'), undefined, kind);
  if (errorCode === BASKET_IS_DEAD) {
    yield* call(forgetOpenPayment);
    yield* call(dropBasketAndEndPurchaseFlow);
  } else yield* call(changeOpenPayment, { order: undefined });
  return false;
}
