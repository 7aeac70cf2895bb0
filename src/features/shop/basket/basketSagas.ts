import isEqual from 'fast-deep-equal';
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import type { MemberLeft } from '@/core/member/memberLeft';
import {
  actionTypes,
  takeEvery,
  takeInTurn,
  takeLatest,
  takeLeading,
  type SagaGroup,
} from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { alertPaymentIsOpen } from '@/features/shop/openPayments/alertPaymentIsOpen';
import { isBasketPaid } from '@/features/shop/openPayments/judgePayment';
import { basketFor } from '@/features/shop/purchase/purchaseBasket';
import { trackBasketActions } from '@/features/shop/tracking/trackBasketActions';
import { trackBeginCheckout, trackViewCart } from '@/features/shop/tracking/trackCart';
import {
  askController,
  explainFailure,
  type Answer,
  type RequestFailure,
} from '@/server/requests/serverRequests';

import {
  modifyBasketRequest,
  notifyNewItemInBasketQueue,
  type addToBasketActionQueueRequest,
  type confirmBasketRequest,
} from './basketActions';
import { toServerFormat, type BasketAction, type PurchaseType } from './basketItem';
import {
  addToBasketActionQueue,
  basketActionsAnswered,
  basketSelectors,
  isSameLine,
  resetBasket,
  sendBasketActionQueue,
} from './basketSlice';
import type { BasketReplyWire, ModifyBasketWire } from './basketWire';
import { changeBasket, confirmBasket } from './changeBasket';
import { askForDiscount, ticketBasket } from './ticketBasket';
import { updateReduxBasket } from './updateReduxBasket';

/** A new product needs a quantity. All other changes need the id of an existing line. */
const isValid = ({ type, basketItem: { productId, quantity, orderLineId } }: BasketAction) =>
  type === 'add' ? Boolean(productId) && quantity > 0 : Boolean(orderLineId) && quantity >= 0;

function* queueChange({ basketAction, timeout }: ReturnType<typeof addToBasketActionQueueRequest>) {
  if (!isValid(basketAction)) return;
  // Ignores a second tap while the server has not answered the first one.
  const sent = yield* appSelect(basketSelectors.basketActionsSent);
  if (basketAction.type === 'add' && sent.some((action) => isSameLine(action, basketAction)))
    return;
  if (isBasketPaid(yield* appSelect(basketSelectors.basketId))) {
    // The basket is paid, and its order will be placed. What comes now belongs to a new basket.
    if (basketAction.type !== 'add') return alertPaymentIsOpen('BasketIsBeingPaidText');
    yield* put(resetBasket());
  }
  yield* put(addToBasketActionQueue(basketAction));
  yield* put(notifyNewItemInBasketQueue(timeout));
}

/** Each new change restarts the delay. */
function* sendAfterDelay({ timeout }: ReturnType<typeof notifyNewItemInBasketQueue>) {
  yield* delay(timeout);
  yield* put(modifyBasketRequest());
}

/** If several types are equally frequent, the first in this list is used. */
const purchaseTypes: PurchaseType[] = ['Upsale', 'Add-on', 'Main Product'];

function mostFrequentType(changes: readonly BasketAction[]) {
  const counts = purchaseTypes.map(
    (type) => changes.filter(({ basketItem }) => basketItem.purchaseType === type).length,
  );
  const most = Math.max(...counts);
  return most > 0 ? purchaseTypes[counts.indexOf(most)] : undefined;
}

/** What is in the basket. Other fields of a line can differ in each answer. */
const contents = (state: AppState) =>
  basketSelectors
    .orderLines(state)
    .map(({ productId, date, quantity }) => [productId, date, quantity]);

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
    const before = yield* appSelect(contents);
    let lost: RequestFailure | undefined;
    yield* changeBasket(ticketBasket, {
      *send() {
        const answer = yield* modifyOnServer(body);
        lost = answer.ok || answer.why !== 'unknown' ? undefined : answer;
        if (!answer.ok && !lost) yield* call(explainFailure, answer);
        return answer;
      },
      keep: (reply) => updateReduxBasket(reply, mostFrequentType(changes), changes),
    });
    // After a lost answer, the basket was loaded again and may show that the server made the change.
    const isUnchanged = isEqual(yield* appSelect(contents), before);
    if (lost && isUnchanged) yield* call(explainFailure, lost);
  } finally {
    yield* put(basketActionsAnswered());
  }
}

/** Always sends the id of the ticket basket, since another purchase may have started. */
function* modifyOnServer(body: ModifyBasketWire): SagaGenerator<Answer<BasketReplyWire>> {
  const queryBasketId = (yield* appSelect(basketSelectors.basketId)) ?? '';
  return yield* askController<BasketReplyWire>(
    '/appshop/appshopbasket/modifybasket',
    { ...body },
    { queryBasketId, silentErrors: true },
  );
}

/** The user has not asked for this, so a failure shows no alert. */
function* applyMemberDiscount() {
  const queryBasketId = yield* appSelect(basketSelectors.basketId);
  if (!queryBasketId || isBasketPaid(queryBasketId)) return;
  yield* changeBasket(ticketBasket, {
    *send(): SagaGenerator<Answer<BasketReplyWire | null | undefined>> {
      // Another basket has replaced this one while the request waited for its turn.
      if ((yield* appSelect(basketSelectors.basketId)) !== queryBasketId) {
        return { ok: true, data: null };
      }
      return yield* call(askForDiscount, queryBasketId);
    },
    *keep(reply) {
      // Without a basket in the answer, the price has not changed.
      return !reply?.Basket || (yield* call(updateReduxBasket, reply));
    },
  });
}

const basketWorkers = {
  MODIFY_BASKET_REQUEST: showSpinnerAndErrors(modifyBasket, 'Failed to modify the basket'),
  TRY_APPLY_MEMBERSHIP_DISCOUNT_REQUEST: applyMemberDiscount,
  *MEMBER_LEFT({ payload }: MemberLeft) {
    // After an expired login the user may be in the middle of a payment.
    if (payload === 'loggedOut') yield* call(applyMemberDiscount);
  },
};

type BasketChange = { type: keyof typeof basketWorkers };

function* confirmBasketOf({ context }: ReturnType<typeof confirmBasketRequest>) {
  const { server } = basketFor(context);
  if (server) yield* call(confirmBasket, server);
}

export const basketSagas: SagaGroup = () => [
  takeEvery(
    'ADD_TO_BASKET_ACTION_QUEUE_REQUEST',
    catchErrorAndAlert(queueChange, 'Failed to add to basket action queue'),
  ),
  takeLatest('NEW_BASKET_ACTION', sendAfterDelay),
  // One at a time: each answer contains the whole basket, and the first one also its id.
  takeInTurn<BasketChange>(actionTypes(basketWorkers), function* (change: BasketChange) {
    yield* call(basketWorkers[change.type] as (change: BasketChange) => Generator, change);
  }),
  takeLeading(
    'CONFIRM_BASKET_REQUEST',
    showSpinnerAndErrors(confirmBasketOf, 'Failed to confirm the basket'),
  ),
  takeLatest('TRACK_VIEW_CART', trackViewCart),
  takeLatest('TRACK_BEGIN_CHECKOUT', trackBeginCheckout),
];
