import { call, delay, put } from 'typed-redux-saga';

import { takeEvery, takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import {
  membershipBasketSelectors,
  wishMembershipQuantity,
  wishMembershipStartDate,
} from '@/features/membership/basket/membershipBasketSlice';
import { seasonCardBasket } from '@/features/membership/basket/seasonCardBasket';
import { changeBasket } from '@/features/shop/basket/changeBasket';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { explainFailure } from '@/server/requests/serverRequests';

import { openMembershipBasket } from './askMembershipBasket';
import {
  settleMembershipBasketRequest,
  type buyOfferedSeasonCardRequest,
  type initMembershipShopRequest,
  type modifyMembershipBasketQuantityRequest,
  type modifyMembershipQuantityMiniBasketRequestWithDelay,
  type toggleMembershipStartDateRequest,
} from './membershipShopActions';

/** Opens a basket if there is none. Returns false when that failed, after an alert. */
function* ensureMembershipBasket() {
  if (yield* appSelect(membershipBasketSelectors.isOpen)) return true;
  const answer = yield* changeBasket(seasonCardBasket, {
    send: () => openMembershipBasket(),
  });
  if (!answer.ok) yield* call(explainFailure, answer);
  return answer.ok;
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
