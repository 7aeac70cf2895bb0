import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, countRequests, field, sees } from './onPage';
import type { OpenedApp } from './openApp';
import { tapRepeatedly } from './tapping';

const password = (page: Page) => page.locator('input[type=password]').last();

const logins = (app: OpenedApp) => countRequests(app, 'LoginEmail');

const openLogin = async (page: Page) => {
  await button(page, 'Log ind').click({ timeout: 40_000 });
  await button(page, 'Log ind med e-mail').click();
  await field(page, 'E-mail').waitFor();
};

async function logIn(page: Page, name: string) {
  await field(page, 'E-mail').fill(`${name}@velora.test`);
  await password(page).fill('lanterne1');
  await button(page, 'Log ind').click();
}

const account = { path: '/?link=app:500' };

appTest('a login survives a reload and ends when the server refuses it', async ({ open }) => {
  const app = await open({ ...account, time: new Date() });
  const { page, park, errors } = app;
  await openLogin(page);
  await field(page, 'E-mail').fill('anna@velora.test');
  await button(page, 'Log ind').click();
  await sees(page, 'Skriv din adgangskode');
  assert.equal(logins(app), 0);

  await password(page).fill('forkert1');
  await button(page, 'Log ind').click();
  await sees(page, 'E-mail og adgangskode passer ikke sammen.');
  await button(page, 'Ok').click();
  assert.equal(await password(page).inputValue(), 'forkert1');

  await logIn(page, 'anna');
  await sees(page, 'Anna Lund');
  assert.equal(await field(page, 'E-mail').count(), 0);
  await page.reload();
  await sees(page, 'Anna Lund');
  assert.deepEqual(errors, []);

  // On the next day the app requests the profile again.
  park.moods.add({ path: 'GetProfile', status: 403 });
  await app.wait(25 * 3_600_000);
  await page.reload();
  await sees(page, 'Velkommen til');
  assert.equal(await button(page, 'Ok').count(), 0);
  await eventually(async () => assert.equal(await app.readEntry('loginToken'), undefined));
});

appTest('on a phone, the return key sends a form only from its last field', async ({ open }) => {
  const { page } = await open(account);
  await openLogin(page);
  const email = field(page, 'E-mail');
  await email.fill('anna@velora.test');
  await email.press('Enter');
  await eventually(async () =>
    assert.equal(await email.evaluate((input) => input === document.activeElement), false),
  );
  await page.waitForTimeout(300);
  assert.equal(await page.getByText('Skriv din adgangskode').count(), 0);
  await password(page).fill('lanterne1');
  await password(page).press('Enter');
  await sees(page, 'Anna Lund');
});

appTest('new terms must be read to the end and accepted before the login', async ({ open }) => {
  const app = await open(account);
  const { page } = app;
  await openLogin(page);
  await logIn(page, 'tilde');
  await sees(page, 'VILKÅR FOR MITVELORA');
  assert.equal(await button(page, 'Accepter vilkår').count(), 0);
  await button(page, 'Læs videre').click();
  await button(page, 'Accepter vilkår').click();
  await sees(page, 'Tilde Krogh');
  assert.equal(await page.getByText('VILKÅR FOR MITVELORA').count(), 0);
});

appTest(
  'after a cancelled Facebook login and a visit to the sign-up, the login still works',
  async ({ open }) => {
    const { page, park } = await open(account);
    await button(page, 'Log ind').click({ timeout: 40_000 });
    await button(page, 'Log ind med Facebook').click();
    await button(page, 'Annuller').click();
    await button(page, 'Ny her? Opret konto').click();
    await button(page, 'Log ind med e-mail').waitFor({ state: 'detached' });
    await button(page, 'Luk').click();

    await button(page, 'Log ind med e-mail').click();
    await button(page, 'Glemt adgangskode?').click();
    await button(page, 'Send mig et link').waitFor();
    await field(page, 'E-mail').fill('anna@velora.test');
    await button(page, 'Send mig et link').click();
    await button(page, 'Ok').click();
    assert.equal(park.mails.all().length, 1);

    await logIn(page, 'anna');
    await sees(page, 'Anna Lund');
    const calls = await page.evaluate<{ name: string; args: unknown[] }[]>('veloraCalls');
    const login = calls.find(
      ({ name, args }) => name === 'firebase.logEvent' && args[0] === 'login',
    );
    assert.deepEqual(login?.args[1], { method: 'email' });
  },
);

appTest('an impatient visitor on a slow connection logs in once', async ({ open }) => {
  const app = await open({ ...account, park: { moods: [{ path: 'LoginEmail', delay: 2000 }] } });
  const { page } = app;
  await openLogin(page);
  await field(page, 'E-mail').fill('anna@velora.test');
  await password(page).fill('lanterne1');
  await tapRepeatedly(page, 'Log ind', 5);
  await sees(page, 'Anna Lund');
  assert.equal(logins(app), 1);
});

appTest('after a logout another member sees no data of the first', async ({ open }) => {
  const { page } = await open(account);
  await openLogin(page);
  await logIn(page, 'anna');
  await button(page, 'Anna Lund').click();
  await button(page, 'Log ud').click();
  await page.getByRole('tab', { name: 'MitVelora' }).click();
  await openLogin(page);
  assert.equal(await field(page, 'E-mail').inputValue(), '');
  await logIn(page, 'viggo');
  await sees(page, 'Viggo Holm');
  assert.equal(await page.getByText('Anna').count(), 0);
});
