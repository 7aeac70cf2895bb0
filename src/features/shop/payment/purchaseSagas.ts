import { call, put, take, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import {
  actionTypes,
  takeInTurn,
  takeLatest,
  takeLeading,
  type SagaGroup,
} from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { mainSelector, setInitialLoadCompleted, setNavigationReady } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { DAY } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { askForBuyerAgain } from '@/features/shop/checkout/askForBuyer';
import {
  mobilePayPaymentRequest,
  mobilePaySubscriptionForegroundListenerRequest,
} from '@/features/shop/mobilePay/mobilePayActions';
import { askAsBuyer, hasBuyer, isWithoutBuyer } from '@/features/shop/purchase/askAsBuyer';
import { isTotalCertain } from '@/features/shop/purchase/purchaseBasket';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import {
  purchaseSelectors,
  setCreditCardSaved,
  setPaymentUrl,
  setPaymentUrlPaymentType,
  setUserCanSaveCreditCard,
} from '@/features/shop/purchase/purchaseSlice';
import { handleOrderPlaced } from '@/features/shop/receipt/handleOrderPlaced';
import { getQueryValue } from '@/navigation/links/urlQuery';
import { navigationService } from '@/navigation/navigationService';

import { CHECKOUT_TIMEOUT_MS } from './checkoutTimeout';
import { explainPaymentFailure } from './endPayment';
import { forgetOpenPayment, getOpenPayment, keepOpenPayment } from './openPayment';
import type {
  placeOrderRequest,
  quickPurchaseRequest,
  setSaveCreditCardRequest,
  startPaymentRequest,
} from './paymentActions';
import type {
  QuickPurchaseReplyWire,
  StartPaymentReplyWire,
  StartPaymentWire,
} from './paymentWire';
import { placeOrder } from './placeOrder';
import { restorePurchase } from './restorePurchase';
import { endEarlierPayment, settleOpenPayment } from './settleOpenPayment';

const controller = '/AppShop/AppShopCheckout';

/** Ends an earlier payment. Returns whether the buyer can pay for the basket now. */
function* mayPay(before: AppState) {
  if (!(yield* call(endEarlierPayment))) return false;
  if (yield* appSelect(hasBuyer)) return yield* appSelect(isTotalCertain);
  yield* call(askForBuyerAgain, before);
  return false;
}

/** Requests the address at which the buyer pays. Undefined after a failure. */
function* askForPaymentUrl(body: StartPaymentWire): SagaGenerator<string | undefined> {
  const before = yield* appSelect((state) => state);
  if (!(yield* call(mayPay, before))) return undefined;
  const answer = yield* askAsBuyer<StartPaymentReplyWire>(`${controller}/StartPaymentApp`, body);
  if (isWithoutBuyer(answer)) yield* call(askForBuyerAgain, before);
  else if (answer.ok && !answer.data?.RedirectUrl) void showAlert({ text: 'ErrorTextGeneric' });
  return (answer.ok && answer.data?.RedirectUrl) || undefined;
}

/** Opens the address at which the buyer pays: inside the app, or in the payment app. */
function* startPayment({ paymentMethod, creditCardId }: ReturnType<typeof startPaymentRequest>) {
  const url = yield* askForPaymentUrl({
    PaymentMethod: paymentMethod,
    CreditCardId: creditCardId || 0,
  });
  if (!url) {
    navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE']);
    return;
  }
  const isInApp = paymentMethod === PaymentMethod.MobilePayAppPayments;
  const paymentId = getQueryValue(url, 'id') ?? getQueryValue(url, 'payment_id');
  yield* call(keepOpenPayment, { paymentId, isInApp });
  if (isInApp) {
    yield* put(mobilePayPaymentRequest(url));
    return;
  }
  if (paymentMethod === PaymentMethod.MobilePaySubscription) {
    persistentStorage.appPaymentsRequestSentTime.set(Date.now());
    yield* put(mobilePaySubscriptionForegroundListenerRequest());
  }
  const isNewCard = paymentMethod === PaymentMethod.CreditCard && !creditCardId;
  const hasAccount = yield* appSelect(purchaseSelectors.purchaseWithProfile);
  yield* put(setUserCanSaveCreditCard(isNewCard && hasAccount));
  yield* put(setPaymentUrlPaymentType(paymentMethod));
  yield* put(setPaymentUrl(url));
}

/** Pays with a saved card and places the order in one request, which is never repeated. */
function* payAtOnce(creditCardId: string) {
  const before = yield* appSelect((state) => state);
  if (!(yield* call(mayPay, before))) return false;
  yield* call(keepOpenPayment);
  const body: StartPaymentWire = {
    PaymentMethod: PaymentMethod.CreditCard,
    CreditCardId: creditCardId,
  };
  const answer = yield* askAsBuyer<QuickPurchaseReplyWire>(
    `${controller}/QuickPurchaseAndPlaceOrderApp`,
    body,
    { timeout: CHECKOUT_TIMEOUT_MS, silentErrors: true, outlivesLogin: true },
  );
  if (answer.ok) {
    yield* call(handleOrderPlaced, { orderId: answer.data?.OrderId ?? undefined });
    return true;
  }
  if (!isWithoutBuyer(answer)) return yield* call(explainPaymentFailure, answer);
  yield* call(forgetOpenPayment);
  yield* call(askForBuyerAgain, before);
  return false;
}

function* quickPurchase({ creditCardId, onError }: ReturnType<typeof quickPurchaseRequest>) {
  let isPaid = false;
  try {
    isPaid = yield* call(payAtOnce, creditCardId);
  } finally {
    if (!isPaid) onError();
  }
}

/** Moves the switch at once, and back if the request fails. */
function* setSaveCreditCard({ save }: ReturnType<typeof setSaveCreditCardRequest>) {
  yield* put(setCreditCardSaved(save));
  const answer = yield* askAsBuyer(`${controller}/SetSaveCreditCardApp`, { SaveCreditCard: save });
  if (!answer.ok) yield* put(setCreditCardSaved(!save));
}

/** After a restart during a payment, shows the receipt or restores the basket. */
function* resumePayment() {
  const payment = getOpenPayment();
  if (!payment) return;
  const isOld = Date.now() - payment.startedAt > DAY;
  const member = yield* appSelect(mitVeloraSelector.primaryEmail);
  const isOfOtherMember = payment.emailIsLoggedInProfile && payment.email !== member;
  if (isOld || isOfOtherMember) {
    if (isOld) yield* call(forgetOpenPayment);
    return;
  }
  if (!(yield* appSelect(mainSelector.navigationReady))) yield* take(setNavigationReady.type);
  yield* call(restorePurchase, payment);
  yield* call(settleOpenPayment, true);
}

const endings = {
  PLACE_ORDER_REQUEST: function* ({ order }: ReturnType<typeof placeOrderRequest>) {
    // The result may arrive twice.
    if (getOpenPayment()) yield* call(placeOrder, order);
  },
  SETTLE_PAYMENT_REQUEST: () => settleOpenPayment(),
  [setInitialLoadCompleted.type]: resumePayment,
};

type Ending = { type: keyof typeof endings };

export const purchaseSagas: SagaGroup = () => [
  // A second tap must not start a second payment.
  takeLeading(
    'START_PAYMENT_REQUEST',
    showSpinnerAndErrors(startPayment, 'Failed starting the payment'),
  ),
  takeLeading(
    'QUICK_PURCHASE_REQUEST',
    showSpinnerAndErrors(quickPurchase, 'Failed making quick purchase'),
  ),
  // One at a time: the result of a payment can arrive from several sources.
  takeInTurn(
    actionTypes(endings),
    showSpinnerAndErrors(function* (ending: Ending) {
      yield* call(endings[ending.type] as (ending: Ending) => Generator, ending);
    }, 'Failed placing the order'),
  ),
  takeLatest(
    'SET_SAVE_CREDIT_CARD_REQUEST',
    catchErrorAndAlert(setSaveCreditCard, 'Failed setting the save credit card'),
  ),
];
