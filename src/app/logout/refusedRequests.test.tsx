import { act } from 'react';

import { holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import {
  editProfileEmailRequest,
  editProfileNameRequest,
  editProfilePasswordRequest,
} from '@/features/account/editProfile/editProfileActions';
import {
  changeProfilePermissionRequest,
  removeAllProfilePermissionsRequest,
} from '@/features/account/permissions/permissionActions';
import { updateInterestRequest } from '@/features/dormant/interests/interestActions';
import { handleRidePhotosBuildBasketRequest } from '@/features/dormant/ridePhotoDetail/buyRidePhotoActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import {
  removePassRequest,
  simplifiedAddPassRequest,
} from '@/features/passes/addPass/addPassActions';
import {
  assignCardToEmailRequest,
  receiveCardTokenRequest,
} from '@/features/passes/assignCard/assignCardActions';
import { setAssignCardPassConfig } from '@/features/passes/assignCard/assignCardSlice';
import { getDigitalPackageDetails } from '@/features/passes/digitalPackages/digitalPackageActions';
import {
  getRideTicketRequest,
  rideTicketMarkUsageRequest,
} from '@/features/passes/rideTickets/rideTicketActions';
import { handleRidePhotosScanPhotoRequest } from '@/features/ridephotos/ridePhotoActions';
import {
  cancelVeloraCardRequest,
  getSavedCreditCardsRequest,
  membershipUseExistingCreditCardRequest,
  removeCreditCardRequest,
  resumeSubscriptionRequest,
  startAddNewCreditCardRequest,
} from '@/features/seasonCards/payment/membershipPaymentActions';
import { addToUpgradeBasketAction } from '@/features/seasonCards/upgrade/upgradeActions';
import { getApplicableEntitlementOptionsRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { navigationService } from '@/navigation/navigationService';

holdClock();

const CARD = '400700007112';
const nothing = () => {};

test('each request of a member that the server refuses asks for the login, and says nothing else', async () => {
  const app = await openAs('signe');
  const failed: unknown[] = [];
  for (const request of [
    editProfileNameRequest({ FirstName: 'Signe', LastName: 'Dam' }),
    editProfileEmailRequest({ Email: 'signe2@velora.test' }),
    editProfilePasswordRequest({ Password: 'lanterne1', NewPassword: 'lanterne2' }),
    updateInterestRequest(3, true),
    changeProfilePermissionRequest(1, null, true),
    removeAllProfilePermissionsRequest(),
    getSavedCreditCardsRequest(false),
    removeCreditCardRequest('1'),
    cancelVeloraCardRequest(CARD, '1', ''),
    resumeSubscriptionRequest(CARD),
    startAddNewCreditCardRequest(),
    membershipUseExistingCreditCardRequest(nothing, '1'),
    addToUpgradeBasketAction(CARD, '1'),
    simplifiedAddPassRequest({ VisualId: '400700009901', FirstName: 'Karen' }),
    removePassRequest(CARD),
    assignCardToEmailRequest({ Email: 'karen@velora.test', RepeatEmail: 'karen@velora.test' }),
    receiveCardTokenRequest('1'),
    getDigitalPackageDetails('1'),
    getRideTicketRequest('1'),
    rideTicketMarkUsageRequest(nothing, nothing, '1'),
    handleRidePhotosScanPhotoRequest('https://park.test/?ID=SIGNE-1', nothing, nothing),
    handleRidePhotosBuildBasketRequest('1'),
    getApplicableEntitlementOptionsRequest(CARD),
  ]) {
    await act(async () => navigationService.navigate('EDIT_PROFILE_SCENE'));
    await app.advance(1000);
    await app.send(setAssignCardPassConfig({ visualId: CARD, imageUrl: '' } as never));
    app.park.moods.add({ path: '*', status: 403 });
    await app.send(request);
    await app.advance(1000);
    const seen = [getScreen().name, app.alert()];
    await app.advance(20_000);
    app.park.moods.clear();
    if (seen[0] !== 'LOGIN_METHOD_SCENE' || seen[1] || app.alert()) {
      failed.push([request.type, ...seen, app.alert()]);
    }
    if (app.alert()) await app.press();
    await app.send(logInAs('signe'));
    await app.advance();
    const isBack = getScreen().name === 'EDIT_PROFILE_SCENE';
    const isLoggedIn = Boolean(mitVeloraSelector.loginToken(app.store.getState()));
    if (!isBack || !isLoggedIn) failed.push([request.type, 'afterwards', getScreen().name]);
  }
  expect(failed).toEqual([]);
}, 120_000);
