import { act } from 'react';

import { holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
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
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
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

import type { Mood } from '../../../park-server/moods';

holdClock();

const CARD = '400700007112';
const nothing = () => {};

const requests = [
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
];

test('each request of a member that the server refuses asks for the login, and says nothing else', async () => {
  const app = await openAs('signe');
  const failed: unknown[] = [];
  for (const request of requests) {
    await act(async () => navigationService.navigate('EDIT_PROFILE_SCENE'));
    await app.advance(1000);
    await app.send(setAssignCardPassConfig({ visualId: CARD, imageUrl: '' } as never));
    app.park.moods.add({ path: '*', status: 403 });
    app.park.moods.add({ path: 'GetData' });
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

test('a minute in which the server refuses every request changes nothing', async () => {
  const app = await openAs('signe');
  const account = () => {
    const { loginToken, profile } = app.store.getState().mitVelora;
    return [getScreen().name, loginToken, profile?.passes, profile?.tickets];
  };
  await act(async () => navigationService.navigate('EDIT_PROFILE_SCENE'));
  const before = account();
  app.park.moods.add({ path: '*', status: 403 });
  for (const request of requests) {
    await app.send(request);
    await app.advance(2500);
    if (app.alert()) await app.press();
  }
  // The last request is refused, and its repetition is not.
  app.park.moods.clear();
  app.park.moods.add({ path: 'GetProfile', status: 403, times: 1 });
  await app.run(updateProfileFromServer);
  expect(account()).toEqual(before);
  expect(persistentStorage.loginToken.get()).toBe(before[1]);
});

const lists = 'GetData';
const terms = 'TermsAndConditions';

test.each<[string, Mood[], number]>([
  ['with the first request', [], 1],
  ['also if the lists fail', [{ path: lists, status: 500 }], 1],
  ['also if the lists never arrive', [{ path: lists, delay: 60_000 }], 1],
  [
    'as soon as a question is answered',
    [
      { path: lists, drop: true, times: 1 },
      { path: terms, drop: true, times: 1 },
    ],
    2,
  ],
  ['after a time without a connection', [{ path: '*', drop: true, times: 3 }], 2],
  ['after a time in which everything is refused', [{ path: '*', status: 403, times: 6 }], 2],
  [
    'after a time in which others get no answer but 503',
    [
      { path: lists, status: 503, times: 1 },
      { path: terms, status: 503, times: 1 },
    ],
    2,
  ],
])('a login that is over ends %s', async (_, moods, rounds) => {
  const app = await openAs('signe');
  app.park.accounts.endLogins(app.park.accounts.find('signe@velora.test')!);
  moods.forEach(app.park.moods.add);
  for (let round = 1; round <= rounds; round += 1) {
    expect(app.member()).toBe('signe@velora.test');
    const before = app.requests(lists);
    for (let count = 0; count < 3; count += 1) void app.run(updateProfileFromServer);
    await app.advance(12_000);
    expect(app.requests(lists) - before).toBeLessThanOrEqual(1);
  }
  expect(app.member()).toBeNull();
});

test('while this version of the app is closed, no member is logged out', async () => {
  const app = await openAs('signe');
  app.park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed: true } });
  app.park.moods.add({ path: 'MitVelora', status: 403 });
  await app.run(updateProfileFromServer);
  expect(app.member()).toBe('signe@velora.test');
});
