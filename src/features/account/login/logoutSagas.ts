import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { postLogoutHandling } from '@/features/account/events/accountEventActions';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import {
  resetFlow,
  setIsLoggedIn,
  setLoginToken,
  setProfile,
  setTermsData,
} from '@/features/account/mitVeloraSlice';
import { forgetMembershipPayments } from '@/features/membership/payment/membershipPaymentSlice';
import { resetUpgradeBasket } from '@/features/membership/upgrade/upgradeBasketSlice';
import { filterDigitalPackages } from '@/features/passes/digitalPackages/digitalPackageActions';
import { ridePhotosOnLogout } from '@/features/ridephotos/ridePhotosOnLogout';
import { tryApplyMembershipDiscountRequest } from '@/features/shop/basket/basketActions';
import { forgetBuyer, purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { reset } from '@/navigation/scenes/navigationSlice';
import { scenes } from '@/navigation/scenes/scenes';

import type { logOutOnTokenExpiredRequest, logOutRequest } from './loginActions';

/** Nothing of the member stays, neither in the store nor on the phone. */
function* forgetMember() {
  persistentStorage.profile.set(null);
  persistentStorage.loginToken.set(null);
  yield* put(setIsLoggedIn(false));
  yield* put(setLoginToken(null));
  yield* put(setProfile(null));
  yield* put(setTermsData(null));
  yield* put(resetFlow({ asLogin: true, context: MitVeloraFlowContexts.NONE }));
  yield* put(filterDigitalPackages([]));
  yield* put(forgetMembershipPayments());
  yield* put(forgetBuyer());
}

function* logOut() {
  yield* call(forgetMember);
  // A payment page that is open can still be paid on: its order needs the basket.
  if (!(yield* appSelect(purchaseSelectors.paymentUrl))) yield* put(resetUpgradeBasket());
  yield* put(postLogoutHandling());
  yield* delay(1000);
  yield* call(ridePhotosOnLogout);
  navigationService.removeFromFlow(['ZUL_BENEFIT_DETAILS_SCENE', 'EDIT_PROFILE_SCENE']);
  yield* put(appLinkRequest(scenes.getMitVeloraScene()));
  yield* put(appLinkRequest(scenes.getHomeScene()));
  yield* put(tryApplyMembershipDiscountRequest());
}

/** The visitor stays where he is and is told nothing. */
function* logOutTokenExpired() {
  if (!(yield* appSelect(mainSelector.showLoading))) yield* put(reset(scenes.getHomeScene()));
  yield* call(forgetMember);
  yield* delay(2000);
  yield* put(postLogoutHandling());
  yield* call(ridePhotosOnLogout);
}

export const logoutSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof logOutRequest>>(
    'LOG_OUT_REQUEST',
    showSpinner(catchErrorAndAlert(logOut, 'Failed to log out')),
  ),
  // Every request with a refused token says so: one logout answers them all.
  takeLeading<ReturnType<typeof logOutOnTokenExpiredRequest>>(
    'LOG_OUT_TOKEN_EXPIRED_REQUEST',
    logOutTokenExpired,
  ),
];
