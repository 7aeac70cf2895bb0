import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { takeEvery, takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { changeBasket } from '@/features/shop/basket/changeBasket';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { explainFailure, type Answer } from '@/server/requests/serverRequests';

import { openMembershipBasket } from './askMembershipBasket';
import {
  membershipBasketSelectors,
  wishMembershipQuantity,
  wishMembershipStartDate,
} from './membershipBasketSlice';
import {
  settleMembershipBasketRequest,
  type buyOfferedSeasonCardRequest,
  type initMembershipShopRequest,
  type modifyMembershipBasketQuantityRequest,
  type modifyMembershipQuantityMiniBasketRequestWithDelay,
  type openMembershipBasketRequest,
  type toggleMembershipStartDateRequest,
} from './membershipShopActions';
import { seasonCardBasket } from './seasonCardBasket';

const { hasOldOptions, isOpen } = membershipBasketSelectors;

const isReady = (state: AppState) => isOpen(state) && !hasOldOptions(state);

function* openBasket(): SagaGenerator<Answer<unknown>> {
  // Another worker may have opened it in the meantime.
  if (yield* appSelect(isReady)) return { ok: true, data: undefined };
  return yield* openMembershipBasket();
}

/** Opens a basket if there is none of today. Returns whether there is one now. */
function* ensureMembershipBasket(showsErrors = true) {
  if (yield* appSelect(isReady)) return true;
  const answer = yield* changeBasket(seasonCardBasket, { send: openBasket, onlyLoads: true });
  if (!answer.ok && showsErrors) yield* call(explainFailure, answer);
  return answer.ok;
}

function* openSilently() {
  yield* call(ensureMembershipBasket, false);
}

function* initMembershipShop({
  shopCategoryId,
  shopCategoryTitle,
}: ReturnType<typeof initMembershipShopRequest>) {
  if (!(yield* call(ensureMembershipBasket))) return;
  const scene = revurozavaScenes.getBuyVeloraCardScene(shopCategoryId, shopCategoryTitle);
  yield* put(appLinkRequest(scene));
}

/** The list of season cards must be open before the page of a card can open. */
const SHOP_OPENS_MS = 500;

function* buyOfferedCard({ product }: ReturnType<typeof buyOfferedSeasonCardRequest>) {
  if (!(yield* call(ensureMembershipBasket))) return;
  yield* put(wishMembershipQuantity({ productId: product.id, quantity: 1 }));
  // This also closes the page of the ticket that is no longer bought.
  yield* put(appLinkRequest(scenes.getShopProductsScene()));
  yield* put(appLinkRequest(revurozavaScenes.getBuyVeloraCardScene()));
  yield* delay(SHOP_OPENS_MS);
  yield* put(appLinkRequest(revurozavaScenes.getMembershipProductDescriptionScene(product.id)));
  yield* put(settleMembershipBasketRequest());
}

type QuantityChange = ReturnType<
  | typeof modifyMembershipBasketQuantityRequest
  | typeof modifyMembershipQuantityMiniBasketRequestWithDelay
>;

function* modifyQuantity({ product, quantity, categoryId }: QuantityChange) {
  yield* put(wishMembershipQuantity({ productId: product.id, quantity, categoryId }));
  yield* put(settleMembershipBasketRequest());
}

const DEBOUNCE_MS = 1000;

function* modifyQuantityWithDelay({ product, quantity, categoryId }: QuantityChange) {
  yield* put(wishMembershipQuantity({ productId: product.id, quantity, categoryId }));
  yield* delay(DEBOUNCE_MS);
  yield* put(settleMembershipBasketRequest());
}

function* changeStartDate({ value }: ReturnType<typeof toggleMembershipStartDateRequest>) {
  yield* put(wishMembershipStartDate(value));
  yield* put(settleMembershipBasketRequest());
}

export const membershipShopSagas: SagaGroup = () => [
  takeLeading<ReturnType<typeof openMembershipBasketRequest>>(
    'OPEN_MEMBERSHIP_BASKET_REQUEST',
    openSilently,
  ),
  takeLatest(
    'INIT_MEMBERSHIP_SHOP_REQUEST',
    showSpinnerAndErrors(initMembershipShop, 'Failed initializing membership basket'),
  ),
  takeLatest(
    'BUY_OFFERED_SEASON_CARD_REQUEST',
    showSpinnerAndErrors(buyOfferedCard, 'Failed to buy the offered season card'),
  ),
  takeEvery('MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST', modifyQuantity),
  takeLatest('MODIFY_MEMBERSHIP_QUANTITY_MINI_BASKET_REQUEST_WITH_DELAY', modifyQuantityWithDelay),
  takeEvery('TOGGLE_MEMBERSHIP_START_DATE_REQUEST', changeStartDate),
];
