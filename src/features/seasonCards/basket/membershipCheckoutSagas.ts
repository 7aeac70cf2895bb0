import { takeInTurn, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';

import type { settleMembershipBasketRequest } from './membershipShopActions';
import { settleSeasonCardBasket } from './seasonCardBasket';

export const membershipCheckoutSagas: SagaGroup = () => [
  // One at a time: the first call sends every change, and the next ones find nothing left to ask.
  takeInTurn<ReturnType<typeof settleMembershipBasketRequest>>(
    'SETTLE_MEMBERSHIP_BASKET_REQUEST',
    catchErrorAndAlert(settleSeasonCardBasket, 'Failed to get delivery information'),
  ),
];
