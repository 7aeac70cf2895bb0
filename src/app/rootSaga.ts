import { all } from 'typed-redux-saga';

import type { SagaGroup } from '@/core/sagas/sagaHelpers';
import { deletionSagas } from '@/features/account/deletion/deletionSagas';
import { changeEmailSagas } from '@/features/account/editProfile/changeEmailSagas';
import { profileSagas } from '@/features/account/editProfile/profileSagas';
import { accountEventSagas } from '@/features/account/events/accountEventSagas';
import { flowSagas } from '@/features/account/flow/flowSagas';
import { loginSagas } from '@/features/account/login/loginSagas';
import { permissionSagas } from '@/features/account/permissions/permissionSagas';
import { confirmEmailSagas } from '@/features/account/signUp/confirmEmailSagas';
import { createAccountSagas } from '@/features/account/signUp/createAccountSagas';
import { addPassStepSagas } from '@/features/dormant/addPassSteps/addPassStepSagas';
import { campaignOverlaySagas } from '@/features/dormant/campaignOverlay/campaignOverlaySagas';
import { interestSagas } from '@/features/dormant/interests/interestSagas';
import { newMemberSagas } from '@/features/dormant/newMember/newMemberSagas';
import { oldPassSagas } from '@/features/dormant/oldPasses/oldPassSagas';
import { passOverlaySagas } from '@/features/dormant/passOverlay/passOverlaySagas';
import { buyRidePhotoSagas } from '@/features/dormant/ridePhotoDetail/buyRidePhotoSagas';
import { oldBasketSagas } from '@/features/dormant/seasonCards/oldBasketSagas';
import { tourPassSagas } from '@/features/dormant/tourPassScan/tourPassSagas';
import { tableBookingSagas } from '@/features/food/booking/tableBookingSagas';
import { appReviewSagas } from '@/features/more/review/appReviewSagas';
import { addPassFlowSagas } from '@/features/passes/addPass/addPassFlowSagas';
import { passSagas } from '@/features/passes/addPass/passSagas';
import { assignCardSagas } from '@/features/passes/assignCard/assignCardSagas';
import { digitalPackageSagas } from '@/features/passes/digitalPackages/digitalPackageSagas';
import { recommendedActionSagas } from '@/features/passes/recommendedActions/recommendedActionSagas';
import { rideTicketFlowSagas } from '@/features/passes/rideTickets/rideTicketFlowSagas';
import { rideTicketSagas } from '@/features/passes/rideTickets/rideTicketSagas';
import { ridePhotosSagas } from '@/features/ridephotos/ridePhotosSagas';
import { membershipCheckoutSagas } from '@/features/seasonCards/basket/membershipCheckoutSagas';
import { membershipShopSagas } from '@/features/seasonCards/basket/membershipShopSagas';
import { membershipPaymentsSagas } from '@/features/seasonCards/payment/membershipPaymentsSagas';
import { upgradeBasketSagas } from '@/features/seasonCards/upgrade/upgradeBasketSagas';
import { basketSagas } from '@/features/shop/basket/basketSagas';
import { purchaseFlowSagas } from '@/features/shop/checkout/purchaseFlowSagas';
import { mobilePaySagas } from '@/features/shop/mobilePay/mobilePaySagas';
import { mobilePaySubscriptionSagas } from '@/features/shop/mobilePay/mobilePaySubscriptionSagas';
import { openPaymentSagas } from '@/features/shop/openPayments/openPaymentSagas';
import { purchaseSagas } from '@/features/shop/payment/purchaseSagas';
import { receiptSagas } from '@/features/shop/receipt/receiptSagas';
import { rideBasketSagas } from '@/features/shop/singleRide/rideBasketSagas';
import { tourpassUpgradeSagas } from '@/features/shop/tourpassUpgrade/tourpassUpgradeSagas';
import { zulSagas } from '@/features/zul/benefits/zulSagas';
import { zulIntroSagas } from '@/features/zul/intro/zulIntroSagas';
import { reloadDataSagas } from '@/server/cache/reloadDataSagas';

import { deepLinkSagas } from './links/deepLinkSagas';
import { linkSagas } from './links/linkSagas';
import { notificationsSagas } from './links/notificationsSagas';
import { shopSagas, zombieSnapSagas, zulLinkingSagas } from './links/specialLinkSagas';
import { logoutSagas } from './logout/logoutSagas';
import { introSagas } from './start/introSagas';
import { loadingSagas } from './start/loadingSagas';

/** All sagas of the app, in the order in which they start to listen. */
const sagaGroups: SagaGroup[] = [
  introSagas,
  linkSagas,
  deepLinkSagas,
  loadingSagas,
  oldPassSagas,
  passSagas,
  addPassStepSagas,
  flowSagas,
  loginSagas,
  logoutSagas,
  createAccountSagas,
  confirmEmailSagas,
  newMemberSagas,
  profileSagas,
  changeEmailSagas,
  interestSagas,
  permissionSagas,
  deletionSagas,
  addPassFlowSagas,
  passOverlaySagas,
  basketSagas,
  purchaseSagas,
  openPaymentSagas,
  receiptSagas,
  purchaseFlowSagas,
  shopSagas,
  mobilePaySagas,
  accountEventSagas,
  zulSagas,
  zulIntroSagas,
  campaignOverlaySagas,
  membershipShopSagas,
  oldBasketSagas,
  ridePhotosSagas,
  tourPassSagas,
  buyRidePhotoSagas,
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
  upgradeBasketSagas,
  digitalPackageSagas,
  rideTicketSagas,
  rideBasketSagas,
  rideTicketFlowSagas,
  tourpassUpgradeSagas,
  tableBookingSagas,
];

export function* rootSaga() {
  yield* all(sagaGroups.flatMap((group) => group()));
}
