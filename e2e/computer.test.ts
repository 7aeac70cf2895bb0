import assert from 'node:assert/strict';

import { appTest } from './appTest';
import { takesTouches } from './onPage';

appTest(
  'on a computer the app has the size of a phone, and mouse and keyboard are enough',
  async ({ open }) => {
    const { page, errors } = await open({ isComputer: true, width: 500, height: 900 });
    const app = page.frameLocator('iframe');
    assert.equal((await page.locator('iframe').boundingBox())?.width, 500);
    await page.setViewportSize({ width: 1440, height: 900 });
    assert.equal((await page.locator('iframe').boundingBox())?.width, 430);

    // A drag moves the list above the map and does not open the ride under the mouse.
    await app.getByRole('button', { name: 'Find vej' }).click();
    const ride = app.getByText('BALLONREJSEN').last();
    await takesTouches(ride);
    const { x, y } = (await ride.boundingBox())!;
    await page.mouse.move(x + 20, y + 5);
    await page.mouse.down();
    await page.mouse.move(x + 20, y - 250, { steps: 8 });
    await page.mouse.up();
    await takesTouches(ride);
    assert.ok((await ride.boundingBox())!.y < y - 100);
    await ride.click();
    await app.getByText('Jorden rundt på fire minutter i en kurv til fire.').waitFor();

    await app.getByRole('tab', { name: 'MitVelora' }).click();
    await app.getByRole('button', { name: 'Log ind' }).click();
    await app.getByRole('button', { name: 'Log ind med e-mail' }).click();
    await app.getByLabel('E-mail', { exact: true }).fill('anna@velora.test');
    const password = app.getByLabel('Adgangskode', { exact: true });
    await password.fill('forkert1');
    await page.keyboard.press('Enter');
    const alert = app.getByRole('dialog', { name: 'Det gik ikke' });
    await takesTouches(alert.getByRole('button'));
    await page.keyboard.press('Escape');
    await alert.waitFor({ state: 'detached' });
    await password.fill('lanterne1');
    await page.keyboard.press('Enter');
    await app.getByText('Anna Lund').waitFor();
    assert.deepEqual(errors, []);
  },
);
