import { call, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { memberLeft } from '@/core/member/memberLeft';
import {
  actionTypes,
  takeInTurn,
  takeLatest,
  takeLeading,
  type SagaGroup,
} from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { LOAD_FINISHED } from '@/core/start/loadingActions';
import { setLoadingAnimationFinished } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { isPastDay } from '@/core/time/dates';
import { setIsLoggedIn } from '@/features/account/mitVeloraSlice';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { askForBuyerAgain } from '@/features/shop/checkout/askForBuyer';
import { showExpiredTickets } from '@/features/shop/checkout/showExpiredTickets';
import {
  mobilePayPaymentRequest,
  mobilePaySubscriptionForegroundListenerRequest,
} from '@/features/shop/mobilePay/mobilePayActions';
import { askAsBuyer, hasBuyer, isWithoutBuyer } from '@/features/shop/purchase/askAsBuyer';
import { isTotalCertain, purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';
import { PaymentMethod } from '@/features/shop/purchase/purchaseContexts';
import {
  purchaseSelectors,
  setCreditCardSaved,
  setPaymentUrl,
  setPaymentUrlPaymentType,
  setUserCanSaveCreditCard,
} from '@/features/shop/purchase/purchaseSlice';
import { handleOrderPlaced } from '@/features/shop/receipt/handleOrderPlaced';
import { navigationService } from '@/navigation/navigationService';

import { askOutcome } from './askOutcome';
import { CHECKOUT_TIMEOUT_MS } from './checkoutTimeout';
import { endEarlierPayments, handleResult } from './endEarlierPayments';
import { explainPaymentFailure } from './endPayment';
import {
  currentOpenPayment,
  forgetOpenPayment,
  getOpenPayments,
  keepOpenPayment,
} from './openPayment';
import type {
  placeOrderRequest,
  quickPurchaseRequest,
  setSaveCreditCardRequest,
  startPaymentRequest,
} from './paymentActions';
import { readPaymentId } from './paymentAddresses';
import type {
  QuickPurchaseReplyWire,
  StartPaymentReplyWire,
  StartPaymentWire,
} from './paymentWire';
import { placeOrder } from './placeOrder';
import { settleInBackground } from './settleInBackground';

const controller = '/AppShop/AppShopCheckout';

const hasTicketOfThePast = (state: AppState) =>
  purchaseBasketId(state) === basketSelectors.basketId(state) &&
  basketSelectors.orderLines(state).some(({ date }) => isPastDay(date));

/** Ends earlier payments. Returns whether the buyer can pay for the basket now. */
function* mayPay(before: AppState) {
  if (!(yield* call(endEarlierPayments))) return false;
  if (!(yield* appSelect(hasBuyer))) {
    yield* call(askForBuyerAgain, before);
    return false;
  }
  if (!(yield* appSelect(isTotalCertain))) return false;
  // The payment sheet may have been open since yesterday.
  if (!(yield* appSelect(hasTicketOfThePast))) return true;
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  return (yield* call(showExpiredTickets, context)) === false;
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
  yield* call(keepOpenPayment, { paymentId: readPaymentId(url), isInApp });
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
  const payment = yield* call(keepOpenPayment, { isUnanswered: true });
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
    yield* call(handleOrderPlaced, payment, { orderId: answer.data?.OrderId ?? undefined });
    return true;
  }
  if (!isWithoutBuyer(answer)) return yield* call(explainPaymentFailure, payment, answer);
  yield* call(forgetOpenPayment, payment.basketId);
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

const endings = {
  PLACE_ORDER_REQUEST: function* ({ order }: ReturnType<typeof placeOrderRequest>) {
    // The result may arrive twice. After the first one the payment is no longer open.
    const payment =
      getOpenPayments().find(({ paymentId }) => paymentId === order.transactionId) ??
      (yield* currentOpenPayment());
    if (payment) yield* call(placeOrder, payment, order);
  },
  SETTLE_PAYMENT_REQUEST: function* () {
    const payment = yield* currentOpenPayment();
    if (payment) yield* call(handleResult, payment, yield* call(askOutcome, payment, false));
  },
};

type Ending = { type: keyof typeof endings };

/** After these, the server may have an answer about an open payment, or there is a new payment. */
const occasions = [
  LOAD_FINISHED,
  setLoadingAnimationFinished.type,
  setIsLoggedIn.type,
  memberLeft.type,
  'PAYMENT_STARTED' as const,
];

type Occasion = { type: (typeof occasions)[number] };

/** Remembers which baskets the app has shown, so that each is restored only once. */
function settleOnOccasion() {
  const shown = new Set<string | null>();
  return function* ({ type }: Occasion) {
    if (type === 'PAYMENT_STARTED') shown.add(yield* appSelect(purchaseBasketId));
    yield* call(settleInBackground, shown);
  };
}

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
  takeLatest<Occasion>(occasions, settleOnOccasion()),
  takeLatest(
    'SET_SAVE_CREDIT_CARD_REQUEST',
    catchErrorAndAlert(setSaveCreditCard, 'Failed setting the save credit card'),
  ),
];
