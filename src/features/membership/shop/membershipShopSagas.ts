import { call, delay, put } from 'typed-redux-saga';

import { takeEvery, takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import {
  wishMembershipQuantity,
  wishMembershipStartDate,
} from '@/features/membership/basket/membershipBasketSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';

import { loadMembershipBasket } from './loadMembershipBasket';
import {
  ON_MEMBERSHIP_BASKET_RECEIVED,
  sendMembershipChangesRequest,
  type buyOfferedSeasonCardRequest,
  type getMembershipBasketByIdRequest,
  type initMembershipShopRequest,
  type modifyMembershipBasketQuantityRequest,
  type modifyMembershipBasketQuantityRequestWithDelay,
  type modifyMembershipQuantityMiniBasketRequestWithDelay,
  type toggleMembershipStartDateRequest,
} from './membershipShopActions';
import { holdsMembershipBasket, openMembershipBasket } from './openMembershipBasket';
import { sendMembershipChanges } from './sendMembershipChanges';

function* initMembershipShop({
  shopCategoryId,
  shopCategoryTitle,
}: ReturnType<typeof initMembershipShopRequest>) {
  const isOpen =
    (yield* appSelect(holdsMembershipBasket)) || (yield* call(openMembershipBasket)) === 'done';
  if (!isOpen) return;
  const scene = revurozavaScenes.getBuyVeloraCardScene(shopCategoryId, shopCategoryTitle);
  yield* put(appLinkRequest(scene));
}

/** The inner screens of the season cards' shop are there by then. */
const SHOP_OPENS = 500;

function* buyOfferedCard({ product }: ReturnType<typeof buyOfferedSeasonCardRequest>) {
  // Nothing can be chosen before there is a basket for it.
  if (!(yield* appSelect(holdsMembershipBasket))) {
    if ((yield* call(openMembershipBasket)) !== 'done') return;
  }
  yield* put(wishMembershipQuantity({ productId: product.id, quantity: 1 }));
  yield* put(appLinkRequest(revurozavaScenes.getBuyVeloraCardScene()));
  yield* delay(SHOP_OPENS);
  yield* put(appLinkRequest(revurozavaScenes.getMembershipProductDescriptionScene(product.id)));
  yield* put(sendMembershipChangesRequest());
}

type QuantityChange = ReturnType<
  | typeof modifyMembershipBasketQuantityRequest
  | typeof modifyMembershipBasketQuantityRequestWithDelay
  | typeof modifyMembershipQuantityMiniBasketRequestWithDelay
>;

function* modifyQuantity({ product, quantity, categoryId }: QuantityChange) {
  yield* put(wishMembershipQuantity({ productId: product.id, quantity, categoryId }));
  yield* put(sendMembershipChangesRequest());
}

/** So long after the last tap the new counts go out together. */
const TAPS_END = 1000;

function* modifyQuantityWithDelay({ product, quantity, categoryId }: QuantityChange) {
  yield* put(wishMembershipQuantity({ productId: product.id, quantity, categoryId }));
  yield* delay(TAPS_END);
  yield* put(sendMembershipChangesRequest());
}

function* changeStartDate({ value }: ReturnType<typeof toggleMembershipStartDateRequest>) {
  yield* put(wishMembershipStartDate(value));
  yield* put(sendMembershipChangesRequest());
}

function* getBasketById({ basketId }: ReturnType<typeof getMembershipBasketByIdRequest>) {
  if (yield* call(loadMembershipBasket, basketId)) {
    yield* put({ type: ON_MEMBERSHIP_BASKET_RECEIVED });
  }
}

export const membershipShopSagas: SagaGroup = () => [
  takeLatest(
    'INIT_MEMBERSHIP_SHOP_REQUEST',
    showSpinner(catchErrorAndAlert(initMembershipShop, 'Failed initializing membership basket')),
  ),
  takeLatest(
    'BUY_OFFERED_SEASON_CARD_REQUEST',
    showSpinner(catchErrorAndAlert(buyOfferedCard, 'Failed to buy the offered season card')),
  ),
  takeEvery('MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST', modifyQuantity),
  takeLatest(
    [
      'MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST_DELAY',
      'MODIFY_MEMBERSHIP_QUANTITY_MINI_BASKET_REQUEST_WITH_DELAY',
    ],
    modifyQuantityWithDelay,
  ),
  takeEvery('TOGGLE_MEMBERSHIP_START_DATE_REQUEST', changeStartDate),
  // The one that runs sends whatever is asked for meanwhile.
  takeLeading<ReturnType<typeof sendMembershipChangesRequest>>(
    'SEND_MEMBERSHIP_CHANGES_REQUEST',
    catchErrorAndAlert(sendMembershipChanges, 'Failed to modify basket quantity'),
  ),
  takeLatest(
    'GET_MEMBERSHIP_BASKET_BY_ID_REQUEST',
    catchErrorAndAlert(getBasketById, 'Failed to get Membership Basket'),
  ),
];
