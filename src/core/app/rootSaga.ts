import { all } from 'typed-redux-saga';

import { accountEventSagas } from '../../account/events/accountEventSagas';
import { flowSagas } from '../../account/flow/flowSagas';
import { loginSagas } from '../../account/login/loginSagas';
import { logoutSagas } from '../../account/login/logoutSagas';
import { deepLinkSagas } from '../../navigation/links/deepLinkSagas';
import { linkSagas } from '../../navigation/links/linkSagas';
import {
  shopSagas,
  zombieSnapSagas,
  zulLinkingSagas,
} from '../../navigation/links/specialLinkSagas';
import { reloadDataSagas } from '../../server/cache/reloadDataSagas';
import type { SagaGroup } from '../sagas/sagaHelpers';
import { introSagas } from '../start/introSagas';
import { loadingSagas } from '../start/loadingSagas';

/** Keeps a group's place in the order until its feature moves in. */
const vacant: SagaGroup = () => [];

/** Every worker of the app, in the order in which the groups start to listen. */
export const sagaGroups = {
  dataSagas: vacant,
  introSagas,
  linkSagas,
  deepLinkSagas,
  loadingSagas,
  oldPassSagas: vacant,
  passSagas: vacant,
  flowSagas,
  loginSagas,
  logoutSagas,
  createAccountSagas: vacant,
  profileSagas: vacant,
  addPassFlowSagas: vacant,
  passOverlaySagas: vacant,
  basketSaga: vacant,
  purchaseSagas: vacant,
  purchaseFlowSagas: vacant,
  shopSagas,
  mobilePaySagas: vacant,
  mitveloraEventSagas: accountEventSagas,
  zulSagas: vacant,
  zulIntroSagas: vacant,
  membershipShopSagas: vacant,
  ridePhotosSaga: vacant,
  membershipCheckoutSagas: vacant,
  assignCardSagas: vacant,
  recommendedActionSagas: vacant,
  membershipPaymentsSagas: vacant,
  zombieSnapSagas,
  mobilePaySubscriptionSagas: vacant,
  appReviewSagas: vacant,
  notificationsSagas: vacant,
  zulLinkingSagas,
  reloadDataSagas,
  upgradeBasketSaga: vacant,
  digitalPackageSagas: vacant,
  RideticketSaga: vacant,
  RideTicketFlowSaga: vacant,
  TourpassUpgradeSaga: vacant,
  tableBookingSagas: vacant,
} satisfies Record<string, SagaGroup>;

export function* rootSaga() {
  yield* all(Object.values(sagaGroups).flatMap((group: SagaGroup) => group()));
}
