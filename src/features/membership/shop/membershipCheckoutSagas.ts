import { call, put } from 'typed-redux-saga';

import { takeInTurn, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { forgetMembershipTotal } from '@/features/membership/basket/membershipBasketSlice';
import { settleSeasonCardBasket } from '@/features/membership/basket/seasonCardBasket';

import type {
  getDeliveryInformationRequest,
  settleMembershipBasketRequest,
} from './membershipShopActions';

type Settle = ReturnType<
  typeof getDeliveryInformationRequest | typeof settleMembershipBasketRequest
>;

function* settle({ type }: Settle) {
  if (type === 'GET_DELIVERY_INFORMATION_REQUEST') yield* put(forgetMembershipTotal());
  yield* call(settleSeasonCardBasket);
}

export const membershipCheckoutSagas: SagaGroup = () => [
  // One at a time: the first call sends every change, and the next ones find nothing left to ask.
  takeInTurn(
    ['GET_DELIVERY_INFORMATION_REQUEST', 'SETTLE_MEMBERSHIP_BASKET_REQUEST'],
    catchErrorAndAlert(settle, 'Failed to get delivery information'),
  ),
];
