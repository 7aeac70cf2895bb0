import { fireEvent } from '@testing-library/react';
import type { ReactElement } from 'react';
import { put, take } from 'typed-redux-saga';

import { createTestApp, type TestAppOptions } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { LoginFinishedRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { TermsScene } from '@/features/account/terms/TermsScene';
import { mitVeloraSelector, setIsLoggedIn, setLoginToken } from '@/features/member/mitVeloraSlice';
import { onMitVeloraPurchaseFlowSuccess } from '@/features/shop/checkout/onMitVeloraPurchaseFlowSuccess';
import { refreshZulDataRequest } from '@/features/zul/benefits/zulDataActions';
import { appleSignIn } from '@/platform/appleSignIn';
import { facebookLogin } from '@/platform/facebookLogin';
import { recordedCalls } from '@/platform/recordedCalls';
import { resetDataSagas } from '@/server/cache/dataSaga';

import {
  loginEmailRequest,
  loginTermsAcceptedRequest,
  logOutRequest,
  startLoginWithMethodRequest,
} from './loginActions';
import { LoginScene } from './LoginScene';

jest.mock('@/platform/facebookLogin');
jest.mock('@/features/shop/checkout/onMitVeloraPurchaseFlowSuccess', () => ({
  onMitVeloraPurchaseFlowSuccess: jest.fn(),
}));

type App = ReturnType<typeof createTestApp>;

holdClock();

/** An app with texts and forms loaded that shows one screen. */
async function openApp(park?: TestAppOptions['park'], scene?: ReactElement) {
  const app = createTestApp({ park });
  await app.loadData();
  return { ...app, screen: app.render(scene) };
}

async function logIn({ store }: App, name: string) {
  const values = { Email: `${name}@velora.test`, Password: 'lanterne1' };
  store.dispatch(loginEmailRequest(values));
  await advanceClock();
}

test.each([
  ['the server’s reason', {}, 'E-mail og adgangskode passer ikke sammen.'],
  ['that there is no connection', { drop: true }, danishTexts.GeneralNoInternetDescription],
  ['that it took too long', { delay: 40_000 }, danishTexts.GeneralTimeoutDescription],
  ['that an answer without a member is an error', { data: {} }, danishTexts.ErrorTextGeneric],
])('a failed login says %s and keeps the input', async (_, mood, text) => {
  const moods = [{ path: 'LoginEmail', ...mood }];
  const { screen, store, alert } = await openApp({ moods }, <LoginScene />);
  const type = (label: string, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  type('E-mail', 'anna@velora.test');
  type('Adgangskode', 'forkert1');
  fireEvent.click(screen.getByText('LOG IND'));
  await advanceClock(50_000);
  expect(alert()).toBe(text);
  expect(screen.getByLabelText('Adgangskode')).toHaveProperty('value', 'forkert1');
  expect(mitVeloraSelector.isLoggedIn(store.getState())).toBe(false);
});

test('the fields appear although the first reply of the park had no definitions of fields', async () => {
  const list = { Data: [], LastUpdatedUtc: '' };
  const text = JSON.stringify({ frontpageCampaign: list, labels: list, passInfo: list });
  const moods = [{ path: 'GetData', text, times: 1 }];
  const { screen } = await openApp({ moods }, <LoginScene />);
  expect(screen.queryByLabelText('E-mail')).toBeNull();
  await advanceClock();
  fireEvent.change(screen.getByLabelText('E-mail'), { target: { value: 'anna@velora.test' } });
  expect(screen.getByLabelText('E-mail')).toHaveProperty('value', 'anna@velora.test');
});

/** The bodies of all requests to one address. */
const bodiesTo = (fetched: jest.SpyInstance, page: string) =>
  (fetched.mock.calls as [string, RequestInit][])
    .filter(([url]) => url.endsWith(page))
    .map(([, { body }]) => JSON.parse(String(body)) as Record<string, unknown>);

test.each([
  [
    'LoginEmail',
    loginEmailRequest({ Email: 'Anna@velora.test', Password: 'lanterne1' }),
    { Form: { LoginFormEmail: 'anna@velora.test', LoginFormPassword: 'lanterne1' } },
  ],
  [
    'LoginFacebook',
    startLoginWithMethodRequest('facebook'),
    { Token: 'facebook 1', IsLimitedLogin: true },
  ],
  [
    'LoginApple',
    startLoginWithMethodRequest('apple'),
    { SigninData: { Code: 'apple 2', SigninToken: 'token' } },
  ],
])('%s is repeated after new terms are accepted', async (page, request, credentials) => {
  const demand = { MustAcceptTermsAndConditions: true, TermsAndConditions: '<p>Nyt</p>' };
  const app = await openApp({ moods: [{ path: page, data: demand, times: 1 }] });
  const fetched = jest.spyOn(globalThis, 'fetch');
  let asked = 0;
  jest.mocked(facebookLogin).mockImplementation(async () => {
    return { token: `facebook ${(asked += 1)}`, isLimitedLogin: true };
  });
  jest.spyOn(appleSignIn, 'ask').mockImplementation(async () => {
    return { credentials: { Code: `apple ${(asked += 1)}`, SigninToken: 'token' } };
  });
  const { store } = app;

  store.dispatch(request);
  await advanceClock();
  expect(mitVeloraSelector.isLoggedIn(store.getState())).toBe(false);
  expect(mitVeloraSelector.terms(store.getState())).toBe('<p>Nyt</p>');
  store.dispatch(loginTermsAcceptedRequest());
  await advanceClock();
  expect(mitVeloraSelector.isLoggedIn(store.getState())).toBe(true);
  const [first, second] = bodiesTo(fetched, page);
  expect(first).toMatchObject({ HasAcceptedTermsAndConditions: false });
  expect(second).toMatchObject({ HasAcceptedTermsAndConditions: true, ...credentials });
  expect(JSON.stringify(store.getState())).not.toMatch(/lanterne1|facebook 1/);
});

test('a login by Facebook in the intro is counted as one by Facebook', async () => {
  jest.mocked(facebookLogin).mockResolvedValue({ token: 'facebook' });
  const app = await openAs();
  // The login first moves this card to the account.
  persistentStorage.registeredPasses.set([{ visualId: '1', token: 'card' }] as never);
  await app.send(startLoginRequest('INTRO'));
  await app.send(startLoginWithMethodRequest('facebook'));
  await app.advance();
  const events = recordedCalls.filter(({ args }) => args[0] === 'login');
  expect(events.map(({ args }) => args[1])).toContainEqual({ method: 'facebook' });
});

test('a login that is answered late does not replace a newer one', async () => {
  const app = await openApp({ moods: [{ path: 'LoginEmail', late: 8000 }] });
  await logIn(app, 'anna');
  await app.logIn('viggo');
  await advanceClock(10_000);
  expect(app.member()).toBe('viggo@velora.test');
});

test('closing the terms deletes the password from memory', async () => {
  const route = { key: '1', name: 'TERMS_SCENE', params: { isLogin: true } } as const;
  const { screen, ...app } = await openApp({}, <TermsScene route={route} />);
  await logIn(app, 'tilde');
  expect(mitVeloraSelector.loginData(app.store.getState()).password).toBe('lanterne1');
  screen.unmount();
  expect(JSON.stringify(app.store.getState())).not.toContain('lanterne1');
});

test('a login loads the loyalty data of members of the programme', async () => {
  const app = await openApp();
  await logIn(app, 'viggo');
  expect(app.actions.filter(({ type }) => type === refreshZulDataRequest().type)).toHaveLength(1);
});

test('a purchase that asked for the login continues only once', async () => {
  const app = await openApp();
  app.store.dispatch(startLoginRequest('PURCHASE'));
  // Other features also wait for the login, such as the basket of season cards.
  const basket = app.run(function* () {
    yield* take(setIsLoggedIn.type);
    yield* put(LoginFinishedRequest());
  });
  await logIn(app, 'anna');
  await basket;
  expect(onMitVeloraPurchaseFlowSuccess).toHaveBeenCalledTimes(1);
});

test('a logout deletes all data of the member, and late answers are ignored', async () => {
  const app = await openApp({ moods: [{ path: 'GetProfile', delay: 3000, times: 1 }] });
  app.store.dispatch(startLoginRequest('PURCHASE', 'viggo@velora.test'));
  await logIn(app, 'viggo');
  const { loginToken, profile } = app.store.getState().mitVelora;
  const { id, email, phone, addressLine1 } = profile?.primaryContact ?? {};
  const secrets = [loginToken, profile?.profileId, id, email, phone, addressLine1].map(String);
  const kept = () => {
    const entries: StorageEntry<unknown>[] = Object.values(persistentStorage);
    const all = JSON.stringify([app.store.getState(), entries.map((entry) => entry.get())]);
    return secrets.filter((secret) => all.includes(secret));
  };
  expect(kept()).toEqual(secrets);

  persistentStorage.lastUpdatedProfile.delete();
  const late = app.run(resetDataSagas, ['profile']);
  app.store.dispatch(logOutRequest());
  await advanceClock();
  await late;
  expect(kept()).toEqual([]);
});

test('a refused token of the first member does not log out the second', async () => {
  const app = await openApp({
    moods: [{ path: 'GetProfile', delay: 3000, status: 403, times: 1 }],
  });
  await logIn(app, 'viggo');
  persistentStorage.lastUpdatedProfile.delete();
  const late = app.run(resetDataSagas, ['profile']);
  app.store.dispatch(logOutRequest());
  app.store.dispatch(loginEmailRequest({ Email: 'anna@velora.test', Password: 'lanterne1' }));
  await advanceClock(10_000);
  await late;
  expect(app.member()).toBe('anna@velora.test');
});

test.each([
  ['signe', danishTexts.OtherAccountEmptyText],
  ['anna', undefined],
])(
  'after the login of %s has expired, an empty account of somebody else says %p',
  async (name, text) => {
    jest.spyOn(appleSignIn, 'ask').mockResolvedValue({
      credentials: { Code: '1', SigninToken: '1' },
      name: { first: 'Emil', last: 'Dahl' },
    });
    const app = await openApp();
    await logIn(app, name);
    app.store.dispatch(setLoginToken(null));
    app.store.dispatch(startLoginWithMethodRequest('apple'));
    await advanceClock();
    expect([app.member(), app.alert()]).toEqual(['emil@velora.test', text]);
    // Apple tells the name only once, and the park has none.
    expect(persistentStorage.purchaseFirstName.get()).toBe('Emil');
  },
);
