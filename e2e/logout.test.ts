import assert from 'node:assert/strict';

import { appTest, eventually } from './appTest';
import { button, field, sees } from './onPage';
import { loggedInAs } from './openApp';

appTest('a login that expires on a card’s sheet leads back to that card', async ({ open }) => {
  const { page, park, errors } = await open({
    path: '/?link=app:500',
    stored: loggedInAs('signe'),
  });
  await button(page, 'Guldkort, Signe Dam').focus({ timeout: 40_000 });
  await page.keyboard.press('Enter');
  await sees(page, '5236');
  park.moods.add({ path: 'GetApplicableEntitlementOptions', status: 403, times: 2 });
  park.moods.add({ path: 'RemovePass', status: 403, times: 2 });
  await button(page, 'Fjern kort fra appen').click();
  await button(page, 'Fjern kort fra app').click();

  await button(page, 'Log ind med e-mail').click();
  assert.equal(await field(page, 'E-mail').inputValue(), 'signe@velora.test');
  await field(page, 'Adgangskode').fill('lanterne1');
  await button(page, 'Log ind').click();

  // A screen ignores touches for a short time after it opens.
  await eventually(async () => {
    await button(page, 'Fjern kort fra app')
      .click({ timeout: 500 })
      .catch(() => {});
    await page.getByText('Kortet er fjernet').waitFor({ timeout: 500 });
  }, 20_000);
  assert.deepEqual(
    errors.filter((error) => !error.includes('403')),
    [],
  );
});
