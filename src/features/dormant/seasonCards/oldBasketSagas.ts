import { call, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { loadMembershipBasket } from '@/features/seasonCards/basket/loadMembershipBasket';
import { modifyMembershipQuantityMiniBasketRequestWithDelay } from '@/features/seasonCards/basket/membershipShopActions';

import {
  ON_MEMBERSHIP_BASKET_RECEIVED,
  type getMembershipBasketByIdRequest,
  type modifyMembershipBasketQuantityRequestWithDelay,
} from './oldBasketActions';

type QuantityChange = ReturnType<typeof modifyMembershipBasketQuantityRequestWithDelay>;

function* modifyQuantity({ product, quantity, categoryId }: QuantityChange) {
  yield* put(modifyMembershipQuantityMiniBasketRequestWithDelay(product, quantity, categoryId));
}

function* getBasketById({ basketId }: ReturnType<typeof getMembershipBasketByIdRequest>) {
  if (yield* call(loadMembershipBasket, basketId)) {
    yield* put({ type: ON_MEMBERSHIP_BASKET_RECEIVED });
  }
}

export const oldBasketSagas: SagaGroup = () => [
  takeLatest('MODIFY_MEMBERSHIP_BASKET_QUANTITY_REQUEST_DELAY', modifyQuantity),
  takeLatest(
    'GET_MEMBERSHIP_BASKET_BY_ID_REQUEST',
    catchErrorAndAlert(getBasketById, 'Failed to get Membership Basket'),
  ),
];
