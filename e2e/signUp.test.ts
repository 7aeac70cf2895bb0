import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, countRequests, field, followMail, sees } from './onPage';
import { tapRepeatedly } from './tapping';

const account = { path: '/?link=app:500' };

async function openForm(page: Page) {
  await button(page, 'Opret konto').click({ timeout: 40_000 });
  await button(page, 'Opret med e-mail').click({ force: true });
  await page.getByRole('checkbox').last().click();
  await button(page, 'Opret med e-mail').click();
  await field(page, 'Fornavn').fill('Ida');
  await field(page, 'Efternavn').fill('Bro');
}

appTest('a visitor becomes a member', async ({ open }) => {
  const app = await open(account);
  const { page, park, errors } = app;
  await openForm(page);
  assert.equal(countRequests(app, 'TermsAndConditions'), 2, 'The button did not wait for the box');

  await field(page, 'E-mail').fill('anna@velora.test');
  await field(page, 'Vælg en adgangskode').fill('kort');
  await button(page, 'Opret konto').click();
  await sees(page, 'Mindst 8 tegn med både bogstaver og tal');
  assert.equal(countRequests(app, 'SignupEmail'), 0);

  await field(page, 'Vælg en adgangskode').fill('lanterne2');
  await button(page, 'Opret konto').click();
  await button(page, 'Ok').click();
  const typed = ['Fornavn', 'Efternavn', 'E-mail', 'Vælg en adgangskode'];
  assert.deepEqual(await Promise.all(typed.map((name) => field(page, name).inputValue())), [
    'Ida',
    'Bro',
    'anna@velora.test',
    'lanterne2',
  ]);

  await field(page, 'E-mail').fill('ida@velora.test');
  await button(page, 'Opret konto').click();
  await sees(page, 'Velkommen, Ida');
  await sees(page, 'ida@velora.test');
  await button(page, 'Videre').click();
  await button(page, 'Send ny mail').click();
  await button(page, 'Ok').click();
  assert.equal(park.mails.all().length, 2);

  await followMail(app);
  await sees(page, 'Lidt mere om dig');
  await field(page, 'Telefon').fill('55 50 12 34');
  await button(page, 'Gem').click();
  await sees(page, 'Ida Bro');
  const { Phone, BirthDateValuesValues } =
    park.accounts.find('ida@velora.test')!.profile.PrimaryContact!;
  assert.equal(Phone, '55 50 12 34');
  assert.ok(!BirthDateValuesValues);
  assert.deepEqual(errors, []);
});

appTest('an impatient visitor on a slow connection gets one account', async ({ open }) => {
  const app = await open({ ...account, park: { moods: [{ path: 'SignupEmail', delay: 2000 }] } });
  const { page } = app;
  await openForm(page);
  await field(page, 'E-mail').fill('ida@velora.test');
  await field(page, 'Vælg en adgangskode').fill('lanterne2');
  await tapRepeatedly(page, 'Opret konto', 5);
  await sees(page, 'Velkommen, Ida');
  assert.equal(countRequests(app, 'SignupEmail'), 1);
});

appTest('a member who forgot the password sets a new one', async ({ open }) => {
  const app = await open(account);
  const { page } = app;
  await button(page, 'Log ind').click({ timeout: 40_000 });
  await button(page, 'Log ind med e-mail').click();
  await button(page, 'Glemt adgangskode?').click();
  await button(page, 'Send mig et link').waitFor();
  await field(page, 'E-mail').fill('anna@velora.test');
  await button(page, 'Send mig et link').click();
  await button(page, 'Ok').click();
  await button(page, 'Log ind').waitFor();

  await followMail(app);
  await field(page, 'Adgangskode').fill('kort');
  await button(page, 'Gem adgangskode').click();
  await sees(page, 'Adgangskoden skal have mindst 8 tegn med både bogstaver og tal.');
  await button(page, 'Ok').click();
  await field(page, 'Adgangskode').fill('lanterne2');
  await button(page, 'Gem adgangskode').click();
  await sees(page, 'Anna Lund');
});

appTest('the keyboard of a small phone hides neither a field nor its error', async ({ open }) => {
  const { page } = await open({ ...account, width: 320, height: 568 });
  await openForm(page);
  const visibleHeight = 568 - 253;
  await page.evaluate((height) => {
    Object.defineProperty(visualViewport, 'height', { value: height });
    visualViewport!.dispatchEvent(new Event('resize'));
  }, visibleHeight);
  for (const name of ['E-mail', 'Vælg en adgangskode']) {
    await field(page, name).focus();
    await page.keyboard.type('a');
    await eventually(async () => {
      const message = await page.getByRole('alert').boundingBox();
      const input = await field(page, name).boundingBox();
      assert.equal(message!.y + message!.height, visibleHeight);
      assert.ok(input!.y + input!.height <= message!.y, name);
    });
  }
});
