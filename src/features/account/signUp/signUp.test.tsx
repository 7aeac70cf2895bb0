import { act } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { startCreateRequest } from '@/features/account/flow/flowActions';
import { loginTermsAcceptedRequest } from '@/features/account/login/loginActions';
import { confirmEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { facebookLogin } from '@/platform/facebookLogin';

import type { Mood } from '../../../../park-server/moods';

import { createEmailRequest, startCreateAccountWithMethodRequest } from './signUpActions';

jest.mock('@/platform/facebookLogin');

type App = Awaited<ReturnType<typeof openNavigation>>;

holdClock();

/** Sends actions one after the other, like the buttons of the sign-up. */
async function send(app: App, ...requests: Parameters<App['send']>[0][]) {
  for (const request of requests) {
    await app.send(request);
    await advanceClock();
  }
}

const withFacebook = startCreateAccountWithMethodRequest('facebook');
const loggedInToFacebook = { token: 'facebook' };

test.each<[string, () => Promise<typeof loggedInToFacebook>, Mood[]]>([
  ['the visitor cancelled', async () => ({ token: '' }), []],
  ['Facebook stopped with an error', () => Promise.reject(new Error('Facebook failed')), []],
  [
    'the park refused',
    async () => loggedInToFacebook,
    [{ path: 'SignupFacebook', refuse: 'Optaget', times: 1 }],
  ],
])('a sign-up can be repeated after %s', async (_, firstAnswer, moods) => {
  jest.mocked(facebookLogin).mockResolvedValue(loggedInToFacebook);
  jest.mocked(facebookLogin).mockImplementationOnce(firstAnswer);
  const app = await openNavigation({ park: { moods } });
  await send(app, startCreateRequest('NORMAL'), withFacebook);
  expect(getScreen().name).toBe('CREATE_ACCOUNT_METHOD_SCENE');
  expect(app.member()).toBeNull();
  await send(app, withFacebook);
  expect(app.member()).toBe('freja@velora.test');
});

test('a sign-up with new terms logs in after they are accepted', async () => {
  jest.mocked(facebookLogin).mockResolvedValue(loggedInToFacebook);
  const data = { MustAcceptTermsAndConditions: true, TermsAndConditions: '<p>Nyt</p>' };
  const app = await openNavigation({ park: { moods: [{ path: 'SignupFacebook', data }] } });
  await send(app, startCreateRequest('NORMAL'), withFacebook);
  expect(getScreen()).toEqual({ name: 'TERMS_SCENE', params: { isLogin: true } });
  await send(app, loginTermsAcceptedRequest());
  expect(app.member()).toBe('freja@velora.test');
});

test('terms that did not load with the sign-up are loaded when they are opened', async () => {
  const moods = [{ path: 'TermsAndConditions', drop: true, times: 1 }];
  const app = await openNavigation({ park: { moods } });
  await send(app, startCreateRequest('NORMAL'));
  expect(mitVeloraSelector.terms(app.store.getState())).toBeNull();
  await send(app, appLinkRequest(mitVeloraScenes.getTermsScene(false)));
  expect(mitVeloraSelector.terms(app.store.getState())).toContain('<p>');
});

const account = {
  FirstName: 'Ida',
  LastName: 'Bro',
  Email: 'ida@velora.test',
  Password: 'lanterne2',
};

async function signUp(app: App) {
  await send(app, startCreateRequest('NORMAL'), startCreateAccountWithMethodRequest('email'));
  expect(getScreen().name).toBe('CREATE_ACCOUNT_SCENE');
  await send(app, createEmailRequest(account));
}

test('the screen that offered the sign-up is still open behind the notice', async () => {
  const app = await openNavigation();
  await act(async () => navigationService.navigate('PRE_LOGIN_RIDE_PHOTOS_SCENE'));
  await signUp(app);
  const params = { firstName: 'Ida', email: 'ida@velora.test' };
  expect(getScreen()).toEqual({ name: 'EMAIL_SENT_SCENE', params });
  await act(async () => navigationService.goBack());
  expect(getScreen().name).toBe('PRE_LOGIN_RIDE_PHOTOS_SCENE');
});

test.each<[string, SceneKey, SceneKey]>([
  ['asks for the missing details', 'FORGOT_PASSWORD_SCENE', 'UPDATE_PERSONAL_DATA_SCENE'],
  ['leaves a payment open', 'APP_SHOP_PAYING_SCENE', 'APP_SHOP_PAYING_SCENE'],
])('the link in the welcome mail logs in and %s', async (_, open, expected) => {
  const app = await openNavigation();
  await act(async () => navigationService.navigate('PRE_LOGIN_RIDE_PHOTOS_SCENE'));
  await signUp(app);
  await act(async () => navigationService.navigate(open));
  const { link } = app.park.mails.all()[0]!;
  await send(app, confirmEmailRequest(link.split('=')[1]));
  expect(app.member()).toBe('ida@velora.test');
  expect(getScreen().name).toBe(expected);
});
