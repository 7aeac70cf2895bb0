import { call, delay, put } from 'typed-redux-saga';

import type { MemberLeft } from '@/core/member/memberLeft';
import {
  actionTypes,
  takeEvery,
  takeInTurn,
  takeLatest,
  type SagaGroup,
} from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { assemblePurchasedProducts } from '@/features/shop/purchase/assemblePurchasedProducts';
import { askPlaceOrderStatus } from '@/features/shop/purchase/getBasketPlaceOrderStatus';
import type { PlaceOrderStatusWire } from '@/features/shop/purchase/purchaseWire';
import { trackBasketActions } from '@/features/shop/tracking/trackBasketActions';
import { trackBeginCheckout, trackViewCart } from '@/features/shop/tracking/trackCart';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import {
  modifyBasketRequest,
  notifyNewItemInBasketQueue,
  type addToBasketActionQueueRequest,
  type checkBasketPlaceOrderStatusRequest,
  type getBasketByBasketIdRequest,
} from './basketActions';
import { toServerFormat, type BasketAction, type PurchaseType } from './basketItem';
import {
  addToBasketActionQueue,
  basketActionsAnswered,
  basketSelectors,
  isSameLine,
  sendBasketActionQueue,
} from './basketSlice';
import type { BasketReplyWire, ModifyBasketWire } from './basketWire';
import { updateReduxBasket } from './updateReduxBasket';

const controller = '/appshop/appshopbasket';

/** A new product comes in some number; every other change is one of a line that is there. */
const isValid = ({ type, basketItem: { productId, quantity, orderLineId } }: BasketAction) =>
  type === 'add' ? Boolean(productId) && quantity > 0 : Boolean(orderLineId) && quantity >= 0;

function* queueChange({ basketAction, timeout }: ReturnType<typeof addToBasketActionQueueRequest>) {
  if (!isValid(basketAction)) return;
  // The second tap on a button whose first one is still on its way.
  const sent = yield* appSelect(basketSelectors.basketActionsSent);
  if (basketAction.type === 'add' && sent.some((action) => isSameLine(action, basketAction)))
    return;
  yield* put(addToBasketActionQueue(basketAction));
  yield* put(notifyNewItemInBasketQueue(timeout));
}

/** Every newer change starts the wait anew. */
function* sendAfterQuiet({ timeout }: ReturnType<typeof notifyNewItemInBasketQueue>) {
  yield* delay(timeout);
  yield* put(modifyBasketRequest());
}

/** On equal counts the first of these wins. */
const purchaseTypes: PurchaseType[] = ['Upsale', 'Add-on', 'Main Product'];

function mostFrequentType(changes: readonly BasketAction[]) {
  const counts = purchaseTypes.map(
    (type) => changes.filter(({ basketItem }) => basketItem.purchaseType === type).length,
  );
  const most = Math.max(...counts);
  return most > 0 ? purchaseTypes[counts.indexOf(most)] : undefined;
}

function* modifyBasket() {
  const changes = yield* appSelect(basketSelectors.basketActionQueue);
  if (!changes.length) return;
  yield* put(sendBasketActionQueue());
  try {
    yield* call(trackBasketActions, changes);
    const body: ModifyBasketWire = {
      Modifications: changes.map(({ type, basketItem }) => ({
        Type: type,
        Values: toServerFormat(basketItem),
      })),
    };
    const reply = yield* call(askForBasket, 'modifybasket', body);
    if (reply) yield* call(updateReduxBasket, reply, mostFrequentType(changes), changes);
    else yield* call(readAgain);
  } finally {
    yield* put(basketActionsAnswered());
  }
}

/** Names the ticket basket itself: another purchase may have begun meanwhile. */
function* askForBasket(method: string, body: object = {}, silentErrors = false) {
  const queryBasketId = (yield* appSelect(basketSelectors.basketId)) ?? '';
  return yield* handleControllerRequest<BasketReplyWire>(
    `${controller}/${method}`,
    'post',
    { ...body },
    { queryBasketId, silentErrors },
  );
}

/** The server may have done what it did not answer; nobody is to pay for what he does not see. */
function* readAgain() {
  const BasketId = yield* appSelect(basketSelectors.basketId);
  if (!BasketId) return;
  yield* call(updateReduxBasket, yield* call(askForBasket, 'getbasketbyid', { BasketId }, true));
}

function* getBasketById({ basketId }: ReturnType<typeof getBasketByBasketIdRequest>) {
  if (!basketId) return;
  yield* call(
    updateReduxBasket,
    yield* call(askForBasket, 'getbasketbyid', { BasketId: basketId }),
  );
}

function* applyMemberDiscount() {
  if (!(yield* appSelect(basketSelectors.basketId))) return;
  yield* call(updateReduxBasket, yield* call(askForBasket, 'TryApplyMembershipDiscount'));
}

const errands = {
  MODIFY_BASKET_REQUEST: showSpinner(
    catchErrorAndAlert(modifyBasket, 'Failed to modify the basket'),
  ),
  GET_BASKET_CONTENT_BY_BASKET_ID_REQUEST: catchErrorAndAlert(
    getBasketById,
    'Failed to get basket content by basket id',
  ),
  TRY_APPLY_MEMBERSHIP_DISCOUNT_REQUEST: applyMemberDiscount,
  *MEMBER_LEFT({ payload }: MemberLeft) {
    // After an expired login the basket may be on its way through a payment.
    if (payload === 'loggedOut') yield* call(applyMemberDiscount);
  },
};

type Errand = { type: keyof typeof errands };

const RETRIES = 5;
const RETRY_PAUSE = 2000;

/** Asks until there is an answer that the caller is content with. */
function* checkPlaceOrderStatus(action: ReturnType<typeof checkBasketPlaceOrderStatusRequest>) {
  function* hand(reply: PlaceOrderStatusWire | undefined) {
    const { PlaceOrderStatus, PurchasedProducts, IsPaymentRejected } = reply ?? {};
    if (!PlaceOrderStatus || !action.callback) return;
    const products = assemblePurchasedProducts(PurchasedProducts);
    yield* call(action.callback, PlaceOrderStatus, products, IsPaymentRejected ?? false);
  }
  for (let retries = RETRIES; retries >= 0; retries -= 1) {
    try {
      const silentErrors = retries > 0;
      return yield* call(askPlaceOrderStatus, {
        action,
        success: hand,
        silentErrors,
        throws: true,
      });
    } catch (error) {
      console.log('Check basket place order status error', error);
    }
    yield* delay(RETRY_PAUSE);
  }
}

export const basketSagas: SagaGroup = () => [
  takeEvery(
    'ADD_TO_BASKET_ACTION_QUEUE_REQUEST',
    catchErrorAndAlert(queueChange, 'Failed to add to basket action queue'),
  ),
  takeLatest('NEW_BASKET_ACTION', sendAfterQuiet),
  // Each answer holds the whole basket, and the first one gives it its id: one at a time.
  takeInTurn<Errand>(actionTypes(errands), function* (errand: Errand) {
    yield* call(errands[errand.type] as (errand: Errand) => Generator, errand);
  }),
  takeLatest('CHECK_BASKET_PLACE_ORDER_STATUS_REQUEST', showSpinner(checkPlaceOrderStatus)),
  takeLatest('TRACK_VIEW_CART', trackViewCart),
  takeLatest('TRACK_BEGIN_CHECKOUT', trackBeginCheckout),
];
