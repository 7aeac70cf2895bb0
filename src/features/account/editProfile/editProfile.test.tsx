import { act, screen } from '@testing-library/react';

import { holdClock, pass } from '@/app/testClock';
import { getScreen, type openNavigation } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { logOutRequest, startLoginWithMethodRequest } from '@/features/account/login/loginActions';
import { confirmChangeEmailRequest } from '@/features/account/mailLinks/mailLinkActions';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { openAccount } from '@/features/account/testAccount';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { facebookLogin } from '@/platform/facebookLogin';

import {
  editProfileEmailRequest,
  editProfileNameRequest,
  editProfilePasswordRequest,
} from './editProfileActions';

jest.mock('@/platform/facebookLogin');

type App = Awaited<ReturnType<typeof openNavigation>>;

holdClock();

const memberOf = ({ store }: App) => mitVeloraSelector.profile(store.getState());
const alertOf = ({ store }: App) => {
  const { show, text } = mainSelector.showErrorModal(store.getState());
  return show ? text : undefined;
};
const pressOk = ({ store }: App) =>
  act(async () => mainSelector.showErrorModal(store.getState()).buttons?.[0]?.onPress?.());

const name = editProfileNameRequest({ FirstName: 'Annika', LastName: 'Lund' });
const email = editProfileEmailRequest({ Email: 'annika@velora.test' });
const password = editProfilePasswordRequest({ Password: 'forkert1', NewPassword: 'karrusel2' });

test.each([
  ['a refused name', name, { refuse: 'Optaget' }, danishTexts.ErrorTextGeneric],
  ['a name without connection', name, { drop: true }, danishTexts.ErrorTextGeneric],
  ['a wrong password', password, {}, danishTexts.ErrorTextGeneric],
  ['a refused e-mail', email, { refuse: 'Optaget' }, 'Optaget'],
  ['an e-mail without connection', email, { drop: true }, danishTexts.GeneralNoInternetDescription],
  [
    'an e-mail that the park finds wrong',
    email,
    { formErrors: { ChangeEmailFormEmail: 'Forkert' } },
    danishTexts.ErrorTextGeneric,
  ],
])(
  '%s is told, and the editor stays with the profile as it was',
  async (_, request, mood, text) => {
    const app = await openAccount(
      'anna',
      Object.keys(mood).length ? [{ path: '/AccountApp/', ...mood }] : [],
    );
    const before = memberOf(app);
    await app.send(appLinkRequest(mitVeloraScenes.getEditProfileNameScene()));
    await app.send(request);
    await pass();
    expect(alertOf(app)).toBe(text);
    expect(getScreen().name).toBe('EDIT_PROFILE_NAME_SCENE');
    expect(memberOf(app)).toEqual(before);
  },
);

test('an edit that is answered after the logout brings nothing of the member back', async () => {
  const app = await openAccount('anna', [{ path: 'EditProfileDetails', delay: 8000 }]);
  await app.send(name);
  await app.send(logOutRequest());
  await pass(20_000);
  expect(memberOf(app)).toBeNull();
  expect(persistentStorage.profile.get()).toBeNull();
});

test('a member without a password gets one, more than once', async () => {
  jest.mocked(facebookLogin).mockResolvedValue({ token: 'facebook' });
  const app = await openAccount('nobody');
  await app.send(startLoginWithMethodRequest('facebook'));
  await pass();
  expect(memberOf(app)?.hasPassword).toBe(false);
  for (const [Password, NewPassword] of [
    ['', 'karrusel2'],
    ['karrusel2', 'karrusel3'],
  ] as const) {
    await app.send(appLinkRequest(mitVeloraScenes.getEditProfilePasswordScene()));
    expect(screen.queryAllByLabelText('Adgangskode')).toHaveLength(Password ? 1 : 0);
    await app.send(editProfilePasswordRequest({ Password, NewPassword }));
    await pass();
    expect(memberOf(app)?.hasPassword).toBe(true);
  }
  expect(getScreen().name).not.toBe('EDIT_PROFILE_PASSWORD_SCENE');
});

test.each([
  ['shows the new address to who is logged in', false, {}, 'annika@velora.test'],
  ['logs in who is not', true, {}, 'annika@velora.test'],
  ['opens the login where new terms wait', true, { MustAcceptTerms: true }, undefined],
])('the link in the mail to a new address %s', async (_, logsOut, data, address) => {
  const app = await openAccount('anna');
  await app.send(appLinkRequest(mitVeloraScenes.getEditProfileEmailScene()));
  await app.send(email);
  await pass();
  await pressOk(app);
  expect(memberOf(app)?.primaryContact?.email).toBe('anna@velora.test');
  if (logsOut) await app.send(logOutRequest());
  await pass();
  if (Object.keys(data).length) app.park.moods.add({ path: 'ConfirmEmailChange', data });
  await app.send(confirmChangeEmailRequest(app.park.mails.all()[0]?.link.split('=')[1]));
  await pass();
  await pressOk(app);
  await pass();
  expect(memberOf(app)?.primaryContact?.email).toBe(address);
  if (!address) expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
});
