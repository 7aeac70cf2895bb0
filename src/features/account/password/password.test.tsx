import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { loginTermsAcceptedRequest } from '@/features/account/login/loginActions';
import { startResetPasswordRequest } from '@/features/account/mailLinks/mailLinkActions';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { navigationService } from '@/navigation/navigationService';

import type { Mood } from '../../../../park-server/moods';

type App = Awaited<ReturnType<typeof openAs>>;

holdClock();

async function send(app: App, request: Parameters<App['send']>[0]) {
  await app.send(request);
  await app.advance();
}

const tokenOf = (app: App) => app.park.mails.all()[0]?.link.split('=')[1];

/** An app in which the user has opened the link for a new password. */
async function followLink(name: string, loggedInAs?: string) {
  const app = await openAs(loggedInAs);
  if (loggedInAs) navigationService.navigate('EDIT_PROFILE_SCENE');
  const email = `${name}@velora.test`;
  app.park.accounts.sendLink({ kind: 'reset', email }, email, 'da', '');
  await send(app, startResetPasswordRequest(tokenOf(app)));
  expect(getScreen().name).toBe('RESET_PASSWORD_SCENE');
  return app;
}

const field = () => screen.getByLabelText('Adgangskode');

async function save(password: string) {
  fireEvent.change(field(), { target: { value: password } });
  fireEvent.click(screen.getByText('GEM ADGANGSKODE'));
  await advanceClock();
}

test('a refused password shows the reason and stays in the field; an accepted one logs in', async () => {
  const app = await followLink('anna');
  await save('kort');
  expect(app.alert()).toBe('Adgangskoden skal have mindst 8 tegn med både bogstaver og tal.');
  expect(field()).toHaveProperty('value', 'kort');
  await app.press();
  await save('lanterne2');
  expect(app.member()).toBe('anna@velora.test');
  // Opening the link a second time.
  await send(app, startResetPasswordRequest(tokenOf(app)));
  expect([getScreen().name, app.alert()]).toEqual(['MIT_VELORA_SCENE', undefined]);
});

test.each(['anna', 'viggo'])('a new password for Anna keeps %s logged in', async (member) => {
  const app = await followLink('anna', member);
  const { accounts } = app.park;
  const onLostPhone = accounts.logIn(accounts.find('anna@velora.test')!).LoginToken;
  await save('lanterne2');
  expect(accounts.byToken(onLostPhone!)).toBeUndefined();
  await app.run(updateProfileFromServer);
  expect(getScreen().name).not.toBe('RESET_PASSWORD_SCENE');
  expect(app.member()).toBe(`${member}@velora.test`);
  expect(app.alert()).toBe(`Du er stadig logget ind med ${member}@velora.test.`);
  expect(app.park.accounts.find('anna@velora.test')?.password).toBe('lanterne2');
});

const lost = { path: '/ResetPassword', lose: true };
const offline = { path: 'VerifyResetPasswordToken', drop: true };
const { ChangeNotMade, ResetPasswordOver, ResetPasswordUnclear } = danishTexts;

test.each<[string, Mood[], string[]]>([
  ['arrived without an answer', [lost], [ResetPasswordOver]],
  ['did not arrive', [{ ...lost, lose: false, drop: true }], [ChangeNotMade]],
  ['may have arrived', [lost, offline], [ResetPasswordUnclear, ResetPasswordOver]],
])('a new password that %s is neither reported as saved nor lost', async (_, moods, texts) => {
  const app = await followLink('anna');
  for (const mood of moods) app.park.moods.add({ ...mood, times: 1 });
  for (const text of texts) {
    await save('lanterne2');
    expect(app.alert()).toBe(text);
    await app.press();
    await app.advance();
  }
  if (texts.includes(ChangeNotMade)) await save('lanterne2');
  else await send(app, logInAs('anna', 'lanterne2'));
  expect(app.member()).toBe('anna@velora.test');
});

test('a login that expires during the reset does not stop it', async () => {
  const app = await followLink('anna', 'anna');
  app.park.moods.add({ path: 'GetProfile', status: 403 });
  await send(app, { type: 'LOG_OUT_TOKEN_EXPIRED_REQUEST' });
  expect(app.member()).toBeNull();
  await save('lanterne2');
  expect(app.member()).toBe('anna@velora.test');
});

test('new terms after a new password are shown by the next login', async () => {
  const app = await followLink('tilde');
  await save('lanterne2');
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await send(app, logInAs('tilde', 'lanterne2'));
  expect(getScreen().name).toBe('TERMS_SCENE');
  await send(app, loginTermsAcceptedRequest());
  expect(app.member()).toBe('tilde@velora.test');
});
