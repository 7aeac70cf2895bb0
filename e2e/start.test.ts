import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, shown } from './onPage';
import { loggedInAs, type OpenedApp } from './openApp';

const tabs = (page: Page) => page.getByRole('tab');

const tabNames = async (page: Page) => (await tabs(page).allInnerTexts()).join(' ');

appTest(
  'the first start in Danish shows five tabs with names from the server',
  async ({ open }) => {
    const { page, errors } = await open();
    await shown(page);
    assert.equal(await tabs(page).count(), 5);
    await eventually(async () => assert.match(await tabNames(page), /\bMere\b/));
    assert.deepEqual(errors, []);
  },
);

appTest('the chosen language stays, also when the server cannot be reached', async ({ open }) => {
  const { page, park, readEntry } = await open({
    stored: { Language: 'en', lastTimeAskedForMitVeloraIntro: Date.now() },
  });
  await shown(page);
  await eventually(async () => assert.match(await tabNames(page), /\bMore\b/));
  await eventually(async () => assert.ok(await readEntry('labelItems_en'), 'No texts are stored'));

  park.moods.add({ path: '*', drop: true });
  await page.reload();
  await shown(page);
  assert.match(await tabNames(page), /\bMore\b/);
});

appTest(
  'without data the app shows a message, and it opens when the server answers',
  async ({ open }) => {
    const { page, park } = await open({ park: { moods: [{ path: '*', drop: true }] } });
    const again = page.getByRole('button', { name: 'Prøv igen' });
    await again.waitFor({ timeout: 30_000 });
    // It would cover the message.
    await page.locator('#splash').waitFor({ state: 'detached' });

    park.moods.clear();
    await again.click();
    await shown(page);
    assert.equal(await again.count(), 0);
  },
);

appTest('a closed version shows a notice and opens again by itself', async ({ open }) => {
  const closed = { KillSwitchSettings: { IsVersionClosed: true, TargetAndroidApiVersion: 0 } };
  const { page, park, wait } = await open({ time: new Date(), park: { settings: closed } });
  await page.getByText(/ny udgave af appen/i).waitFor({ timeout: 30_000 });
  assert.equal(await tabs(page).count(), 0);

  park.lists.changeSettings({ KillSwitchSettings: { IsVersionClosed: false } });
  await wait(10_000);
  await eventually(async () => {
    await wait(5000);
    assert.equal(await tabs(page).count(), 5);
  });
  await shown(page);
});

/** Waits until the last list from the server is stored on the phone. */
const hasStoredAll = ({ readEntry }: OpenedApp) =>
  eventually(async () => {
    const received = (await readEntry('appDataTypeVersionHistory')) as object | undefined;
    assert.ok(received && 'events' in received && 'shopUpsellRules' in received);
  });

appTest('a member can open a season card when the network does not answer', async ({ open }) => {
  const app = await open({ path: '/?link=app:500', stored: loggedInAs('signe') });
  const { page, park } = app;
  const card = button(page, 'Velorakort, Signe Dam');
  await card.waitFor({ timeout: 40_000 });
  await hasStoredAll(app);
  const threeDaysAgo = Date.now() - 3 * 86_400_000;
  await app.changeEntries((key, value) => (/^lastUpdated/.test(key) ? threeDaysAgo : value));

  park.moods.add({ path: '*', delay: 600_000 });
  const start = Date.now();
  // Requests for pictures are never answered.
  await page.goto(new URL('/?link=app:502', page.url()).href, { waitUntil: 'commit' });
  await card.click({ timeout: 20_000 });
  await page.getByText('6128').waitFor();
  // Requests have a timeout of 30 seconds, but the app opens after 5.
  assert.ok(Date.now() - start < 25_000, `It took ${Date.now() - start} ms`);
});
