import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert } from '@/core/sagas/workerWrappers';
import { appSelect } from '@/core/store/select';
import { assembleMembershipMiniBasket } from '@/features/membership/basket/assembleMembershipBasket';
import {
  membershipBasketSelectors,
  resetMembershipBasket,
  setMembershipMiniBasket,
} from '@/features/membership/basket/membershipBasketSlice';
import type { MembershipMiniBasketWire } from '@/features/membership/basket/membershipWire';
import { navigationService } from '@/navigation/navigationService';

import { askMembershipBasket, pauseAfter } from './askMembershipBasket';
import {
  initMembershipShopRequest,
  type getDeliveryInformationRequest,
} from './membershipShopActions';

const askTotals = (isRepeated: boolean) =>
  askMembershipBasket<MembershipMiniBasketWire>('DeliveryInformationApp', {
    isRepeated,
    *success(reply) {
      yield* put(setMembershipMiniBasket(assembleMembershipMiniBasket(reply)));
    },
  });

/** What the basket comes to, as soon as the connection lets the server say it. */
function* getDeliveryInformation() {
  for (let failures = 0; ; failures += 1) {
    if (failures) yield* delay(pauseAfter(failures));
    if (yield* appSelect(membershipBasketSelectors.basketIsEmpty)) return;
    const outcome = yield* call(askTotals, failures > 0);
    if (outcome === 'done') return;
    if (outcome === 'refused') break;
  }
  yield* put(resetMembershipBasket());
  yield* put(initMembershipShopRequest());
  navigationService.removeFromFlow([
    'START_DATE_SELECTOR_SCENE',
    'PURCHASE_PERMISSION_SCENE',
    'PURCHASE_SUMMARY_SCENE',
  ]);
}

export const membershipCheckoutSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof getDeliveryInformationRequest>>(
    'GET_DELIVERY_INFORMATION_REQUEST',
    catchErrorAndAlert(getDeliveryInformation, 'Failed to get delivery information'),
  ),
];
