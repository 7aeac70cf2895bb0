import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, countRequests, sees, takesTouches } from './onPage';
import type { OpenedApp } from './openApp';
import { tap, tapRepeatedly } from './tapping';

/** A Saturday on which some shows are over and others still come. */
const afternoon = { time: new Date('2026-06-13T14:10:00+02:00') };

const shown = (page: Page, name = 'DAGENS PROGRAM') =>
  page.getByRole('heading', { name }).waitFor({ timeout: 40_000 });

/** The texts of today's shows in order, for example "MIDNATSJAZZ 23:30". */
const readProgramme = async (page: Page) =>
  (await page.getByRole('button', { name: /\d\d:\d\d$/ }).allInnerTexts()).map((text) =>
    text.replace(/\s+/g, ' '),
  );

const reports = async ({ calls }: OpenedApp) =>
  (await calls())
    .filter(({ name }) => /logEvent|trackAction/.test(name))
    .map(({ args }) => String(args[0]));

appTest(
  'the home tab shows the opening hours and the remaining shows of today',
  async ({ open }) => {
    const { page, errors } = await open(afternoon);
    await shown(page);
    await shown(page, 'ÅBENT I DAG');
    assert.deepEqual((await readProgramme(page)).slice(0, 3), [
      'TUSIND LANTERNER 10:00',
      'MESTER JAKEL OG KROKODILLEN 14:00',
      'TRYLLEKUNSTNEREN I GADEN 14:30',
    ]);

    // Moves to the end of the row with the keyboard, to the link to the whole programme.
    const all = page.getByRole('link', { name: 'SE HELE PROGRAMMET' });
    await button(page, /^TUSIND LANTERNER 10:00/).focus();
    while (!(await all.evaluate((link) => link === document.activeElement))) {
      await page.keyboard.press('Tab');
      await page.waitForTimeout(50);
    }
    assert.match((await readProgramme(page)).at(-1) ?? '', /^MIDNATSJAZZ 23:30/);
    assert.deepEqual(errors, []);
  },
);

appTest('a phone set to New York shows the times of the park', async ({ open }) => {
  const { page } = await open({ ...afternoon, timeZone: 'America/New_York' });
  await shown(page);
  await page.getByText('MESTER JAKEL OG KROKODILLEN').click();
  await sees(page, 'Kl. 12:30, 14:00, 16:00 · Lanterneteatret');
  await sees(page, '13. jun. 2026');
});

appTest('the ring of a capital Å is not cut off', async ({ open }) => {
  const { page } = await open(afternoon);
  await shown(page);
  const cut = await page.evaluate(() =>
    Array.from(document.querySelectorAll<HTMLElement>('[dir=auto]'))
      .filter((text) => /Å/.test(text.innerText) && getComputedStyle(text).overflow === 'hidden')
      .filter((text) => {
        const letters = document.createRange();
        letters.selectNodeContents(text);
        return letters.getBoundingClientRect().top < text.getBoundingClientRect().top;
      })
      .map((text) => text.innerText),
  );
  assert.deepEqual(cut, []);
});

appTest('a diamond can be pressed everywhere inside its shape', async ({ open }) => {
  const { page } = await open();
  await shown(page);
  await takesTouches(button(page, 'Ture'));
  // Checks points over the whole diamond, also near its edges.
  const missed = await page.evaluate(() => {
    const spots = [-0.8, -0.4, 0, 0.4, 0.8];
    const names = ['Ture', 'Spis', 'Find vej', 'Kometen'];
    return names.flatMap((name) => {
      const button = document.querySelector(`[role=button][aria-label^="${name}"]`);
      const { left, top, width, height } = button!.getBoundingClientRect();
      return spots.flatMap((x) =>
        spots
          .filter((y) => Math.abs(x) + Math.abs(y) <= 0.81)
          .filter((y) => {
            const [atX, atY] = [left + (width * (1 + x)) / 2, top + (height * (1 + y)) / 2];
            return document.elementFromPoint(atX, atY) !== button;
          })
          .map((y) => `${name} at ${x}, ${y}`),
      );
    });
  });
  assert.deepEqual(missed, []);
  await tap(page, 'FIND VEJ');
  await sees(page, /^Fundet: \d/);
});

appTest('the second tap of a double tap does not reach the screen that opens', async ({ open }) => {
  const { page } = await open();
  await shown(page);
  const goBack = () => tap(page, 'Tilbage');
  // The second tap would hit a card in the middle of the list.
  await tapRepeatedly(page, /^Spis/i);
  await page.getByRole('heading', { name: 'Mad og drikke' }).waitFor();
  await goBack();
  // But the visitor can scroll the screen at once.
  const ofRides = page.getByText('TURE', { exact: true });
  const { y } = (await ofRides.boundingBox())!;
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, 50);
  await eventually(async () => assert.equal((await ofRides.boundingBox())!.y, y - 50));
  await tapRepeatedly(page, 'TURE');
  await page.getByRole('heading', { name: 'Vælg en forlystelse' }).waitFor();
  await goBack();
  // The second tap would hit a tab behind the button that closes the filter.
  await tapRepeatedly(page, 'FIND VEJ');
  await tapRepeatedly(page, 'Filtrer');
  await tapRepeatedly(page, /^Vis \d+/i);
  await page.waitForTimeout(500);
  await sees(page, /^Fundet: \d/);
});

appTest('a shortcut is marked as new until its first visit', async ({ open }) => {
  const { page, readEntry } = await open();
  await shown(page);
  await page.getByText('NYT', { exact: true }).waitFor();
  await button(page, 'Spis').click();
  await eventually(async () => assert.ok(await readEntry('diamondSeenIds')));
  await page.reload();
  await shown(page);
  assert.equal(await page.getByText('NYT', { exact: true }).count(), 0);
});

appTest('a campaign opens its page, and each step is reported in its order', async ({ open }) => {
  const app = await open();
  const { page } = app;
  await shown(page);
  const card = button(page, /KOM IGEN I MORGEN/);
  await card.scrollIntoViewIfNeeded();
  await eventually(async () => assert.ok((await reports(app)).includes('highlight_impression')));
  const before = (await reports(app)).length;
  await card.click();
  await button(page, 'KØB ÅRSKORT').waitFor();
  const steps = (await reports(app)).slice(before);
  assert.ok(steps.includes('highlight_view'));
  assert.deepEqual(
    steps.filter((name) => name.endsWith('click')),
    ['campaign event click', 'click', 'highlight_click'],
  );
});

appTest('the layout does not move while pictures load', async ({ open }) => {
  const { page, park } = await open({ park: { moods: [{ path: '/media/', delay: 3000 }] } });
  await shown(page);
  const places = () =>
    page
      .getByRole('heading')
      .evaluateAll((headings) => headings.map((heading) => heading.getBoundingClientRect().top));
  const before = await places();
  await page.waitForTimeout(4000);
  assert.ok(countRequests({ park }, '.jpg') > 0);
  assert.deepEqual(await places(), before);
});

appTest('pulling down loads changes, with one short vibration', async ({ open }) => {
  const app = await open();
  const { page, park } = app;
  await shown(page);
  const ticks = async () =>
    (await app.calls()).filter(({ name }) => name === 'haptics.tick').length;
  const before = await ticks();
  park.lists.replace('frontpageCampaign', [
    { Id: '{1}', Title: 'Regnslag til alle', Image: '/media/lake.jpg' },
  ]);
  await takesTouches(button(page, 'Ture'));
  await page.mouse.move(195, 120);
  await page.mouse.down();
  await page.mouse.move(195, 400, { steps: 10 });
  await page.mouse.up();
  await page.getByText('REGNSLAG TIL ALLE').waitFor({ state: 'attached' });
  await page.waitForTimeout(3000);
  assert.equal(await ticks(), before + 1);
});
