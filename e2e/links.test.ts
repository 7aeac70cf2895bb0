import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, countRequests, openLink, setVisibility, shown } from './onPage';
import { loggedInAs } from './openApp';

const inTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, selected: true }).waitFor();

/** The names of the elements that the Tab key reaches. */
async function reached(page: Page) {
  const names: string[] = [];
  for (let press = 0; press < 12; press += 1) {
    await page.keyboard.press('Tab');
    names.push(
      await page.evaluate<string>(
        `document.activeElement.ariaLabel ?? document.activeElement.textContent`,
      ),
    );
  }
  return names;
}

appTest(
  'links open screens in tabs that were never shown, and back leads to the start of the tab',
  async ({ open }) => {
    const { page, errors } = await open({ stored: loggedInAs('signe') });
    await shown(page);
    await openLink(page, 'app:9999');
    await inTab(page, 'Forside');

    await openLink(page, 'app:207');
    await page.getByRole('heading', { name: 'Indstillinger' }).waitFor();
    await inTab(page, 'Mere');
    await button(page, 'Tilbage').click();
    await page.getByText('PRAKTISK INFORMATION').waitFor();

    await openLink(page, 'app:502');
    await inTab(page, 'MitVelora');
    await openLink(page, 'app:601');
    await page.getByRole('heading', { name: 'Handelsbetingelser' }).waitFor();
    const names = await reached(page);
    assert.ok(names.includes('Luk'), 'The keyboard does not reach the close button');
    assert.ok(!names.includes('Mere'), 'The keyboard reaches the covered screen');
    await button(page, 'Luk').click();
    await inTab(page, 'MitVelora');
    assert.deepEqual(errors, []);
  },
);

appTest(
  'a link from an email is opened once, also after the version was closed',
  async ({ open }) => {
    const { page, park, wait } = await open({
      path: '/mit-velora/reset-password?token=used',
      time: new Date(),
    });
    await page.getByText('Linket er brugt eller for gammelt.').waitFor({ timeout: 40_000 });
    await button(page, 'Ok').click();
    assert.doesNotMatch(page.url(), /token/, 'A reload would follow the link again');
    await openLink(page, 'app:207');
    await page.getByRole('heading', { name: 'Indstillinger' }).waitFor();

    const checks = () => countRequests({ park }, 'ResetPasswordToken');
    const before = checks();
    const closeVersion = (IsVersionClosed: boolean) =>
      park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed } });
    closeVersion(true);
    await setVisibility(page, 'hidden');
    await wait(2 * 3_600_000);
    await setVisibility(page, 'visible');
    await page.getByText(/ny udgave af appen/i).waitFor();

    closeVersion(false);
    await eventually(async () => {
      await wait(5000);
      await page.getByRole('tab', { name: 'Mere' }).click({ trial: true, timeout: 500 });
    });
    await page.getByRole('heading', { name: 'Indstillinger' }).waitFor();
    await wait(5000);
    assert.equal(checks(), before);
  },
);

appTest('a first start offers the login, and the next two do not', async ({ open }) => {
  const { page, readEntry } = await open({ stored: { browserAllowsPush: undefined } });
  await button(page, 'Ikke nu').click({ timeout: 40_000 });
  await page.getByText('Må vi sende dig beskeder?').waitFor();
  await eventually(async () => assert.ok(await readEntry('lastTimeAskedForMitVeloraIntro')));
  for (let start = 2; start <= 3; start += 1) {
    await page.reload();
    await shown(page);
    assert.equal(await button(page, 'Ikke nu').count(), 0);
  }
});
