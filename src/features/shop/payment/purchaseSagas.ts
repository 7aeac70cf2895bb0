import { call, put, take } from 'typed-redux-saga';

import { showDefaultError } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import {
  actionTypes,
  takeInTurn,
  takeLatest,
  takeLeading,
  type SagaGroup,
} from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { mainSelector, setInitialLoadCompleted, setNavigationReady } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { DAY } from '@/core/time/durations';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import {
  mobilePayPaymentRequest,
  mobilePaySubscriptionForegroundListenerRequest,
} from '@/features/shop/mobilePay/mobilePayActions';
import { usesTempLogin } from '@/features/shop/purchase/askAsBuyer';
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
import { handleControllerRequest } from '@/server/requests/serverRequests';

import { CHECKOUT_DEADLINE } from './checkoutPatience';
import { explainPaymentFailure, type PaymentFailure } from './endPayment';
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
import { settleOpenPayment } from './settleOpenPayment';

const controller = '/AppShop/AppShopCheckout';

/** Gets the address at which the buyer pays, and opens it: inside the app, or in the payment app. */
function* startPayment({ paymentMethod, creditCardId }: ReturnType<typeof startPaymentRequest>) {
  if (yield* call(settleOpenPayment)) return;
  const body: StartPaymentWire = { PaymentMethod: paymentMethod, CreditCardId: creditCardId || 0 };
  const reply = yield* handleControllerRequest<StartPaymentReplyWire>(
    `${controller}/StartPaymentApp`,
    'post',
    body,
    { tempLogin: yield* appSelect(usesTempLogin) },
  );
  const url = reply?.RedirectUrl;
  if (!url) {
    navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE']);
    if (reply) showDefaultError(yield* appSelect(textSelector.getText));
    return;
  }
  yield* call(keepOpenPayment, getQueryValue(url, 'id') ?? getQueryValue(url, 'payment_id'));
  if (paymentMethod === PaymentMethod.MobilePayAppPayments) {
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

/** Pays with a saved card and places the order, both in one call that is sent once. */
function* payAtOnce(creditCardId: string) {
  if (yield* call(settleOpenPayment)) return false;
  let failure: PaymentFailure = { message: '' };
  yield* call(keepOpenPayment);
  const body: StartPaymentWire = {
    PaymentMethod: PaymentMethod.CreditCard,
    CreditCardId: creditCardId,
  };
  const reply = yield* handleControllerRequest<QuickPurchaseReplyWire>(
    `${controller}/QuickPurchaseAndPlaceOrderApp`,
    'post',
    body,
    {
      timeout: CHECKOUT_DEADLINE,
      silentErrors: true,
      outlivesLogin: true,
      failure: (message, errorCode) => void (failure = { message, errorCode }),
    },
  );
  if (!reply) return yield* call(explainPaymentFailure, failure);
  yield* call(handleOrderPlaced, { orderId: reply.OrderId });
  return true;
}

function* quickPurchase({ creditCardId, onError }: ReturnType<typeof quickPurchaseRequest>) {
  let isPaid = false;
  try {
    isPaid = yield* call(payAtOnce, creditCardId);
  } finally {
    if (!isPaid) onError();
  }
}

/** The switch follows the finger, and flips back when the server does not. */
function* setSaveCreditCard({ save }: ReturnType<typeof setSaveCreditCardRequest>) {
  yield* put(setCreditCardSaved(save));
  yield* handleControllerRequest(
    `${controller}/SetSaveCreditCardApp`,
    'post',
    { SaveCreditCard: save },
    {
      tempLogin: yield* appSelect(usesTempLogin),
      *failure() {
        yield* put(setCreditCardSaved(!save));
      },
    },
  );
}

/** The app was closed during a payment: the buyer gets the receipt, or the basket back. */
function* resumePayment() {
  const payment = getOpenPayment();
  if (!payment) return;
  const isOld = Date.now() - payment.startedAt > DAY;
  const member = yield* appSelect(mitVeloraSelector.primaryEmail);
  const isOthers = payment.emailIsLoggedInProfile && payment.email !== member;
  if (isOld || isOthers) {
    if (isOld) yield* call(forgetOpenPayment);
    return;
  }
  if (!(yield* appSelect(mainSelector.navigationReady))) yield* take(setNavigationReady.type);
  yield* call(restorePurchase, payment);
  yield* call(settleOpenPayment, true);
}

const endings = {
  PLACE_ORDER_REQUEST: function* ({ order }: ReturnType<typeof placeOrderRequest>) {
    // Told twice, or settled meanwhile.
    if (getOpenPayment()) yield* call(placeOrder, order);
  },
  SETTLE_PAYMENT_REQUEST: () => settleOpenPayment(),
  [setInitialLoadCompleted.type]: resumePayment,
};

type Ending = { type: keyof typeof endings };

export const purchaseSagas: SagaGroup = () => [
  // A second tap is no second payment.
  takeLeading(
    'START_PAYMENT_REQUEST',
    showSpinner(catchErrorAndAlert(startPayment, 'Failed starting the payment')),
  ),
  takeLeading(
    'QUICK_PURCHASE_REQUEST',
    showSpinner(catchErrorAndAlert(quickPurchase, 'Failed making quick purchase')),
  ),
  // The end of a payment may be told from several sides: each finds what the one before has left.
  takeInTurn(
    actionTypes(endings),
    showSpinner(
      catchErrorAndAlert(function* (ending: Ending) {
        yield* call(endings[ending.type] as (ending: Ending) => Generator, ending);
      }, 'Failed placing the order'),
    ),
  ),
  takeLatest(
    'SET_SAVE_CREDIT_CARD_REQUEST',
    catchErrorAndAlert(setSaveCreditCard, 'Failed setting the save credit card'),
  ),
];
