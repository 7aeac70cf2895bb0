import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, openLink, sees, standsStill, takesTouches } from './onPage';
import { loggedInAs } from './openApp';

/** The distance of a text from the top of the screen, in points. */
const topOf = async (page: Page, text: string) => {
  const box = await page.getByText(text, { exact: true }).last().boundingBox();
  return Math.round(box?.y ?? NaN);
};

appTest('each screen is where the visitor left it', async ({ open }) => {
  const { page } = await open();
  const keeps = async (text: string, leave: () => Promise<void>) => {
    const target = page.getByText(text, { exact: true }).last();
    let before = NaN;
    await eventually(async () => {
      await standsStill(target);
      before = await topOf(page, text);
      assert.ok(before > 0 && before < 844, `${text} is not on the screen`);
    });
    await leave();
    await eventually(async () => assert.equal(await topOf(page, text), before));
  };
  const scrollDown = async (card: string) => {
    await takesTouches(button(page, card));
    await page.mouse.move(195, 600);
    await page.mouse.wheel(0, 1500);
  };
  const visitShop = async () => {
    await page.getByRole('tab', { name: 'Køb' }).click();
    await sees(page, 'Entré');
    await page.getByRole('tab', { name: 'Forside' }).click();
  };

  await page.getByText('DAGENS PROGRAM').waitFor({ timeout: 40_000 });
  await scrollDown('Ture');
  await keeps('SÅ DU SÅDAN UD?', visitShop);

  await openLink(page, 'app:100');
  await scrollDown('BALLONREJSEN');
  await keeps('SPØGELSESKROEN', visitShop);
  await keeps('SPØGELSESKROEN', async () => {
    await takesTouches(button(page, /^SPØGELSESKROEN/));
    await button(page, /^SPØGELSESKROEN/).click();
    await keeps('KØB BILLET', visitShop);
    await takesTouches(button(page, 'Tilbage'));
    await button(page, 'Tilbage').click();
  });
});

appTest('the back button shows no member who has logged out on a later page', async ({ open }) => {
  const { page } = await open({ path: '/?link=app:500', stored: loggedInAs('signe') });
  await button(page, 'Velorakort, Signe Dam').waitFor({ timeout: 40_000 });
  // What the later page does, and then the browser, which shows the first one again as it was.
  await page.evaluate(`(async () => {
    const opening = indexedDB.open('velora');
    await new Promise((resolve) => (opening.onsuccess = resolve));
    const writing = opening.result.transaction('entries', 'readwrite');
    for (const key of ['loginToken', 'profile']) writing.objectStore('entries').delete(key);
    await new Promise((resolve) => (writing.oncomplete = resolve));
    opening.result.close();
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  })()`);
  await button(page, 'Log ind').waitFor();
});

appTest(
  'the back button closes screens, and then leaves the app, also after many taps',
  async ({ open }) => {
    const { page } = await open();
    const rides = button(page, 'Ture');
    await takesTouches(rides);
    const path = () => page.evaluate('location.pathname');
    const closesRides = async () => {
      await sees(page, 'BALLONREJSEN');
      await page.goBack();
      await takesTouches(rides);
      assert.equal(await path(), '/');
    };
    // The space bar causes no events of a pointer.
    await rides.press('Space');
    await closesRides();
    for (let taps = 0; taps < 12; taps += 1) {
      await page.getByRole('tab', { name: 'Forside' }).tap();
      await page.waitForTimeout(300);
    }
    await rides.tap();
    await closesRides();
    await page.goBack();
    await page.goBack();
    await eventually(async () => assert.equal(await path(), '/park/blank'));
  },
);
