import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, openLink, sees, takesTouches } from './onPage';
import { loggedInAs } from './openApp';
import { readCodes } from './readCodes';
import { swipe, tap } from './tapping';

const time = new Date('2027-06-09T14:00+02:00');
const upright = { width: 390, height: 844 };

const press = async (page: Page, name: string | RegExp) => {
  await button(page, name).focus({ timeout: 40_000 });
  await page.keyboard.press('Enter');
};

const openSwipe = async (page: Page, name: string) => {
  // Until the page has moved in, a click would scroll to where the button is now.
  await takesTouches(button(page, name));
  await button(page, name).click();
};

const readsCode = (page: Page, code: RegExp) =>
  eventually(async () => assert.match((await readCodes(page, 'Code128')).join(), code));

for (const [what, size] of [
  ['is folded', { width: 750, height: 844 }],
  ['was turned upright', { width: 844, height: 390 }],
] as const) {
  appTest(`the gate reads the codes of a phone that ${what} with the app open`, async (tools) => {
    const stored = { ...loggedInAs('signe'), purchasePermissionShown: true };
    const { page } = await tools.open({ path: '/?link=app:508', stored, time, ...size });
    await press(page, /^Dagsbillet, barn/);
    await sees(page, '1338');
    await page.setViewportSize(upright);
    await readsCode(page, /^300700001338$/);
    await openLink(page, 'app:506');
    await press(page, 'Velorakort, Signe Dam');
    await readsCode(page, /^400700006128$/);

    await openLink(page, 'app:600');
    for (const step of ['Entré', 'Dagsbillet', 'Vælg dato', /^Søndag den 13\. juni/]) {
      await tap(page, step);
    }
    await tap(page, 'Køb Dagsbillet, voksen');
    await tap(page, 'Til kurven');
    await page.getByRole('checkbox').last().check();
    await tap(page, 'Gå til betaling');
    await tap(page, 'Visa **** 4321');
    await swipe(button(page, /160/), 300);
    await readsCode(page, /^3007000\d+$/);
  });

  appTest(`what is used by a swipe can be used on a phone that ${what}`, async ({ open }) => {
    const { page } = await open({ path: '/?link=app:509', stored: loggedInAs('signe'), ...size });
    await press(page, 'Enkelttur: Svanebådene, 2226');
    await page.setViewportSize(upright);
    await openSwipe(page, 'Brug billet');
    await button(page, 'Ikke endnu').waitFor();
    await swipe(button(page, 'Brug billet'), 290);
    await sees(page, /^BRUGT DEN/);

    const stored = { ...loggedInAs('viggo'), zulOnboardingShown: true };
    const benefit = '/?link=app:702%7Cbenefit-front-of-the-queue';
    const other = await open({ path: benefit, stored, ...size });
    // The page of the benefit, not a card that leads there.
    await press(other.page, /^SPRING KØEN OVER$/);
    await other.page.setViewportSize(upright);
    await openSwipe(other.page, 'JA, BRUG FORDEL');
    await swipe(button(other.page, 'Indløs fordel'), 300);
    await eventually(() =>
      assert.ok(other.park.log.some(({ path }) => path.includes('MarkAsUsed'))),
    );
  });
}
