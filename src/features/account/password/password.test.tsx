import { fireEvent, screen } from '@testing-library/react';

import { holdClock, pass } from '@/app/testClock';
import type { openNavigation } from '@/app/testNavigation';
import { getScreen } from '@/app/testNavigation';
import { mainSelector } from '@/core/start/mainSlice';
import { loginTermsAcceptedRequest } from '@/features/account/login/loginActions';
import { startResetPasswordRequest } from '@/features/account/mailLinks/mailLinkActions';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { logIn, openAccount } from '@/features/account/testAccount';

type App = Awaited<ReturnType<typeof openNavigation>>;

holdClock();

async function send(app: App, request: Parameters<App['send']>[0]) {
  await app.send(request);
  await pass();
}

const isLoggedIn = ({ store }: App) => mitVeloraSelector.isLoggedIn(store.getState());

/** An app whose visitor has followed the link of a mail for a new password. */
async function followLink(name: string, beLoggedIn = false) {
  const app = await openAccount(beLoggedIn ? name : undefined);
  const email = `${name}@velora.test`;
  app.park.accounts.sendLink({ kind: 'reset', email }, email, 'da', '');
  const { link } = app.park.mails.all()[0]!;
  await send(app, startResetPasswordRequest(link.split('=')[1]));
  expect(getScreen().name).toBe('RESET_PASSWORD_SCENE');
  return app;
}

const field = () => screen.getByLabelText('Adgangskode');

async function save(password: string) {
  fireEvent.change(field(), { target: { value: password } });
  fireEvent.click(screen.getByText('GEM ADGANGSKODE'));
  await pass();
}

test('a password that the park refuses says why and stays; a good one logs in', async () => {
  const app = await followLink('anna');
  await save('kort');
  const { text } = mainSelector.showErrorModal(app.store.getState());
  expect(text).toBe('Adgangskoden skal have mindst 8 tegn med både bogstaver og tal.');
  expect(field()).toHaveProperty('value', 'kort');
  await save('lanterne2');
  expect(isLoggedIn(app)).toBe(true);
});

test('a member who is logged in is done once the new password is saved', async () => {
  await followLink('anna', true);
  await save('lanterne2');
  expect(getScreen().name).not.toBe('RESET_PASSWORD_SCENE');
});

test('new terms after a new password are accepted in the login that follows', async () => {
  const app = await followLink('tilde');
  await save('lanterne2');
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await send(app, logIn('tilde', 'lanterne2'));
  expect(getScreen().name).toBe('TERMS_SCENE');
  await send(app, loginTermsAcceptedRequest());
  expect(isLoggedIn(app)).toBe(true);
});
