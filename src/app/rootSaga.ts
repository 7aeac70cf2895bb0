import { all } from 'typed-redux-saga';

import { deletionSagas } from '../../account/deletion/deletionSagas';
import { changeEmailSagas } from '../../account/editProfile/changeEmailSagas';
import { interestSagas } from '../../account/editProfile/interestSagas';
import { profileSagas } from '../../account/editProfile/profileSagas';
import { accountEventSagas } from '../../account/events/accountEventSagas';
import { flowSagas } from '../../account/flow/flowSagas';
import { loginSagas } from '../../account/login/loginSagas';
import { logoutSagas } from '../../account/login/logoutSagas';
import { permissionSagas } from '../../account/permissions/permissionSagas';
import { confirmEmailSagas } from '../../account/signUp/confirmEmailSagas';
import { createAccountSagas } from '../../account/signUp/createAccountSagas';
import { newMemberSagas } from '../../account/signUp/newMemberSagas';
import { notificationsSagas } from '../../engagement/push/notificationsSagas';
import { tableBookingSagas } from '../../food/booking/tableBookingSagas';
import { membershipPaymentsSagas } from '../../membership/payment/membershipPaymentsSagas';
import { membershipCheckoutSagas } from '../../membership/shop/membershipCheckoutSagas';
import { membershipShopSagas } from '../../membership/shop/membershipShopSagas';
import { upgradeBasketSagas } from '../../membership/upgrade/upgradeBasketSagas';
import { appReviewSagas } from '../../more/review/appReviewSagas';
import { deepLinkSagas } from '../../navigation/links/deepLinkSagas';
import { linkSagas } from '../../navigation/links/linkSagas';
import {
  shopSagas,
  zombieSnapSagas,
  zulLinkingSagas,
} from '../../navigation/links/specialLinkSagas';
import { addPassFlowSagas } from '../../passes/addPass/addPassFlowSagas';
import { passSagas } from '../../passes/addPass/passSagas';
import { assignCardSagas } from '../../passes/assignCard/assignCardSagas';
import { oldPassSagas } from '../../passes/devicePasses/oldPassSagas';
import { digitalPackageSagas } from '../../passes/digitalPackages/digitalPackageSagas';
import { passOverlaySagas } from '../../passes/passOverlay/passOverlaySagas';
import { recommendedActionSagas } from '../../passes/recommendedActions/recommendedActionSagas';
import { rideTicketFlowSagas } from '../../passes/rideTickets/rideTicketFlowSagas';
import { rideTicketSagas } from '../../passes/rideTickets/rideTicketSagas';
import { ridePhotosSagas } from '../../ridephotos/ridePhotosSagas';
import { tourpassUpgradeSagas } from '../../ridephotos/tourpassUpgrade/tourpassUpgradeSagas';
import { reloadDataSagas } from '../../server/cache/reloadDataSagas';
import { basketSagas } from '../../shop/basket/basketSagas';
import { purchaseFlowSagas } from '../../shop/checkout/purchaseFlowSagas';
import { mobilePaySagas } from '../../shop/mobilePay/mobilePaySagas';
import { mobilePaySubscriptionSagas } from '../../shop/mobilePay/mobilePaySubscriptionSagas';
import { purchaseSagas } from '../../shop/payment/purchaseSagas';
import { zulSagas } from '../../zul/benefits/zulSagas';
import { zulIntroSagas } from '../../zul/intro/zulIntroSagas';
import type { SagaGroup } from '../sagas/sagaHelpers';
import { introSagas } from '../start/introSagas';
import { loadingSagas } from '../start/loadingSagas';

/** A group whose workers stand in several files, or in none. */
const together =
  (...parts: SagaGroup[]): SagaGroup =>
  () =>
    parts.flatMap((part) => part());

/** Every worker of the app, in the order in which the groups start to listen. */
export const sagaGroups = {
  // The data cache runs when it is called; it waits for no action.
  dataSagas: together(),
  introSagas,
  linkSagas,
  deepLinkSagas,
  loadingSagas,
  oldPassSagas,
  passSagas,
  flowSagas,
  loginSagas: together(loginSagas, logoutSagas),
  createAccountSagas: together(createAccountSagas, confirmEmailSagas, newMemberSagas),
  profileSagas: together(
    profileSagas,
    changeEmailSagas,
    interestSagas,
    permissionSagas,
    deletionSagas,
  ),
  addPassFlowSagas,
  passOverlaySagas,
  basketSaga: basketSagas,
  purchaseSagas,
  purchaseFlowSagas,
  shopSagas,
  mobilePaySagas,
  mitveloraEventSagas: accountEventSagas,
  zulSagas,
  zulIntroSagas,
  membershipShopSagas,
  ridePhotosSaga: ridePhotosSagas,
  membershipCheckoutSagas,
  assignCardSagas,
  recommendedActionSagas,
  membershipPaymentsSagas,
  zombieSnapSagas,
  mobilePaySubscriptionSagas,
  appReviewSagas,
  notificationsSagas,
  zulLinkingSagas,
  reloadDataSagas,
  upgradeBasketSaga: upgradeBasketSagas,
  digitalPackageSagas,
  RideticketSaga: rideTicketSagas,
  RideTicketFlowSaga: rideTicketFlowSagas,
  TourpassUpgradeSaga: tourpassUpgradeSagas,
  tableBookingSagas,
} satisfies Record<string, SagaGroup>;

export function* rootSaga() {
  yield* all(Object.values(sagaGroups).flatMap((group: SagaGroup) => group()));
}
