import { fireEvent, screen } from '@testing-library/react';
import { act } from 'react';
import { AppState } from 'react-native';

import { holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { MINUTE } from '@/core/time/durations';
import { editProfileNameRequest } from '@/features/account/editProfile/editProfileActions';
import { logOutRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector, setResetPasswordToken } from '@/features/member/mitVeloraSlice';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { removePassRequest } from '@/features/passes/addPass/addPassActions';
import { getDigitalPackageDetails } from '@/features/passes/digitalPackages/digitalPackageActions';
import { getRideTicketRequest } from '@/features/passes/rideTickets/rideTicketActions';
import {
  getSavedCreditCardsRequest,
  startAddNewCreditCardRequest,
} from '@/features/seasonCards/payment/membershipPaymentActions';
import { getApplicableEntitlementOptionsRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey, SceneParams } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { reloadActions } from '@/server/cache/reloadActions';

type App = Awaited<ReturnType<typeof openAs>>;

holdClock();

async function open<Key extends SceneKey>(app: App, key: Key, params?: SceneParams[Key]) {
  await act(async () => navigationService.navigate(key, params));
  await app.advance(1000);
  expect(getScreen().name).toBe(key);
}

/** The server refuses the login of the next request. */
async function expire(app: App) {
  app.park.moods.add({ path: 'GetProfile', status: 403, times: 2 });
  void app.run(updateProfileFromServer);
  await app.advance(1000);
}

test.each<[SceneKey, object | undefined]>([
  ['MIT_VELORA_SCENE', undefined],
  ['EDIT_PROFILE_SCENE', undefined],
  ['SAVED_CREDIT_CARDS_SCENE', undefined],
  ['PERMISSION_SCENE', undefined],
  ['ADD_PASS_SCENE', undefined],
  ['ASSIGN_CARD_TO_SELF_SCENE', undefined],
  ['UPDATE_PERSONAL_DATA_SCENE', undefined],
])('an expired login on %s asks to log in, and leads back there', async (key, params) => {
  const app = await openAs('signe');
  await open(app, key, params as never);
  await expire(app);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await app.send(logInAs('signe'));
  await app.advance();
  expect([getScreen().name, app.member()]).toEqual([key, 'signe@velora.test']);
});

test.each<[SceneKey, SceneKey]>([
  ['PASS_UPGRADE_BASKET_SCENE', 'PURCHASE_TERMS_SCENE'],
  ['EDIT_PROFILE_ADDRESS_SCENE', 'UI_SELECT_SCENE'],
])('an expired login on %s below %s asks to log in, and leads back to both', async (key, above) => {
  const app = await openAs('signe');
  const params = { kvr: false, isEditContact: false, options: [] };
  await open(app, key, params as never);
  await open(app, above, params as never);
  await expire(app);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await app.send(logInAs('signe'));
  await app.advance();
  expect([getScreen().name, app.member()]).toEqual([above, 'signe@velora.test']);
  await act(async () => navigationService.goBack());
  expect(getScreen().name).toBe(key);
});

test('what was typed is still there after the login', async () => {
  const app = await openAs('anna');
  await open(app, 'EDIT_PROFILE_NAME_SCENE', { isEditContact: false } as never);
  const field = () => screen.getByLabelText('Fornavn');
  fireEvent.change(field(), { target: { value: 'Annika' } });
  await expire(app);
  await app.send(logInAs('anna'));
  await app.advance();
  expect(field()).toHaveProperty('value', 'Annika');
});

/** What the store and the phone hold of Signe. */
function find(app: App, secrets: string[]) {
  const entries: StorageEntry<unknown>[] = Object.values(persistentStorage);
  const held = entries.flatMap((entry) => [entry.key, entry.get()]);
  const all = JSON.stringify([app.store.getState(), held]);
  return secrets.filter((secret) => all.includes(secret));
}

test.each([
  ['closes the login', () => navigationService.goBack(), undefined],
  ['logs in as somebody else', undefined, 'anna'],
])('a member who %s leaves nothing behind', async (_, close, other) => {
  const app = await openAs('signe');
  await open(app, 'EDIT_PROFILE_SCENE');
  await expire(app);
  if (close) await act(async () => close());
  if (other) await app.send(logInAs(other));
  await app.advance();
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  expect(app.member()).toBe(other ? `${other}@velora.test` : null);
  expect(find(app, ['signe@velora.test', 'Signe'])).toEqual([]);
});

test.each<[string, 'asked' | 'loggedOut', (app: App) => unknown]>([
  ['closes it', 'asked', () => act(async () => navigationService.goBack())],
  [
    'wants to remove it',
    'asked',
    ({ park, send }) => {
      park.moods.add({ path: 'RemovePass', status: 403, times: 1 });
      return send(removePassRequest('400700005236'));
    },
  ],
  [
    'goes to the front page',
    'loggedOut',
    ({ send }) => send(appLinkRequest(scenes.getHomeScene())),
  ],
])(
  'an expired login does not cover a card that the member shows, until the member %s',
  async (_, end, leave) => {
    const app = await openAs('signe');
    await open(app, 'MIT_VELORA_SCENE');
    await act(async () => navigationService.navigate('VELORA_CARD_DETAILS_SCENE', { index: 0 }));
    await app.advance(1000);
    await expire(app);
    await app.advance(MINUTE);
    expect(getScreen().name).toBe('VELORA_CARD_DETAILS_START_SCENE');
    expect(mitVeloraSelector.passes(app.store.getState())).not.toHaveLength(0);
    await leave(app);
    await app.advance(3000);
    expect(getScreen().name).toBe(end === 'asked' ? 'LOGIN_METHOD_SCENE' : 'HOME_SCENE');
    if (end === 'loggedOut') expect(find(app, ['signe@velora.test', 'Signe'])).toEqual([]);
  },
);

test('who takes the phone out at the gate can open a card before an expired login is asked for', async () => {
  const app = await openAs('signe');
  await open(app, 'MIT_VELORA_SCENE');
  persistentStorage.lastTimeAppForeground.set(Date.now());
  await expire(app);
  await act(async () => navigationService.navigate('VELORA_CARD_DETAILS_SCENE', { index: 0 }));
  await app.advance(MINUTE);
  expect(getScreen().name).toBe('VELORA_CARD_DETAILS_START_SCENE');
});

test('a login that expires while the phone is in the pocket is not asked for there', async () => {
  const app = await openAs('signe');
  await open(app, 'MIT_VELORA_SCENE');
  const phone = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
  await expire(app);
  await app.advance(MINUTE);
  phone.mockRestore();
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  await app.advance(5000);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
});

test('an expired login can be renewed on the payment sheet of a season card, which closes without it', async () => {
  const app = await openAs('signe');
  await open(app, 'MIT_VELORA_SCENE');
  const sheet = { isMembershipSubscriptionPaymentChange: true };
  await open(app, 'APP_SHOP_PAYING_SCENE', sheet as never);
  app.park.moods.add({ path: 'MitVeloraPassApp', status: 403, times: 2 });
  await app.send(startAddNewCreditCardRequest());
  await app.advance(1000);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await act(async () => navigationService.goBack());
  await app.advance();
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
});

test('elsewhere an expired login ends without a word', async () => {
  const app = await openAs('signe');
  await open(app, 'EDIT_PROFILE_SCENE');
  await open(app, 'HOME_SCENE');
  await expire(app);
  expect([getScreen().name, app.member(), app.alert()]).toEqual(['HOME_SCENE', null, undefined]);
  await act(async () => navigationService.navigate('MIT_VELORA_SCENE'));
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
});

test('answers that arrive after a logout are dropped, and a password reset goes on', async () => {
  const app = await openAs('signe');
  const state = app.store.getState();
  const { loginToken, profile } = state.mitVelora;
  const cards = profile!.passes.map(({ visualId }) => visualId);
  const tickets = profile!.tickets.map(({ visualId }) => visualId);
  const { email, phone, addressLine1 } = profile!.primaryContact!;
  const secrets = [loginToken, email, phone, addressLine1, ...cards, ...tickets].map(String);
  await app.send(setResetPasswordToken('reset-1'));
  expect(find(app, secrets)).toEqual(secrets);

  app.park.moods.add({ path: '*', delay: 3000 });
  persistentStorage.lastUpdatedRidePhotos.delete();
  for (const request of [
    ...tickets.flatMap((id) => [
      getDigitalPackageDetails(id),
      getRideTicketRequest(id),
      getApplicableEntitlementOptionsRequest(id),
    ]),
    { type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST' },
    getSavedCreditCardsRequest(false),
    refreshZulDataRequest(),
    editProfileNameRequest({ FirstName: 'Signe', LastName: 'Dam' }),
    reloadActions.reloadProfile,
  ]) {
    await app.send(request);
  }
  const asked = app.park.log.length;
  await app.send(logOutRequest());
  await app.advance(20_000);
  expect(app.park.log.length).toBeGreaterThan(asked);
  expect(find(app, secrets)).toEqual([]);
  expect(mitVeloraSelector.resetPasswordToken(app.store.getState())).toBe('reset-1');
  expect(app.alert()).toBeUndefined();
});
