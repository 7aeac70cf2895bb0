import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { button, field, sees } from './onPage';
import { loggedInAs } from './openApp';

const atNewCards = { path: '/?link=app:505', stored: loggedInAs('signe') };

appTest('a card for children is given to a child without an email address', async ({ open }) => {
  const { page, errors } = await open(atNewCards);
  // The second card is for children up to twelve.
  const other = page.getByRole('button', { name: /^en anden$/i });
  await other.nth(1).focus({ timeout: 40_000 });
  await other.nth(1).press('Enter');

  await button(page, /ja, send kortet/i).click();
  await field(page, 'E-mail').fill('ida@velora.test');
  await field(page, 'E-mail igen').fill('ina@velora.test');
  await button(page, /^send kortet/i).click();
  await sees(page, 'De to e-mails er ikke ens.');
  await button(page, 'Ok').click();
  await button(page, 'Luk').click();

  await button(page, /nej, jeg gør det selv/i).click();
  await field(page, 'Fornavn').fill('Alma');
  await field(page, 'Efternavn').fill('Dam');
  await field(page, 'Postnummer').fill('4700');
  const setBirthday = async (age: number) => {
    await button(page, /^fødselsdag/i).click();
    const year = new Date().getFullYear() - age;
    await page.locator('input[type=date]').last().fill(`${year}-01-01`);
    await button(page, /^gem/i).click();
  };
  const send = button(page, /gør kortet klar/i);
  await setBirthday(13);
  await sees(page, /højst 12 år/);
  assert.ok(await send.isDisabled());
  await setBirthday(12);
  await eventually(async () => assert.ok(await send.isEnabled()));
  await send.click();
  await sees(page, /alma har fået kort/i);
  await button(page, /færdig/i).click();
  await sees(page, /^2560$/);
  assert.deepEqual(errors, []);
});
