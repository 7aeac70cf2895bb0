import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { contentId } from '../park-server/content/contentId';
import { coordinates, type Spot } from '../park-server/content/placement';
import type { RideWire } from '../src/features/park/places/placeWire';

import { appTest, eventually, type AppTools } from './appTest';
import { button, openLink, sees, setVisibility, takesTouches } from './onPage';
import type { OpenOptions } from './openApp';

const place = (spot: Spot) => {
  const { LocationLatitude, LocationLongitude } = coordinates(spot);
  return { latitude: Number(LocationLatitude), longitude: Number(LocationLongitude) };
};

/** Opens the map for a visitor at this place in the park. */
async function openMap(open: AppTools['open'], spot: Spot, options?: Partial<OpenOptions>) {
  const app = await open(options);
  const { page, context } = app;
  await page.getByRole('tab').last().waitFor({ timeout: 40_000 });
  await context.grantPermissions(['geolocation']);
  const walkTo = (next: Spot) => context.setGeolocation(place(next));
  await walkTo(spot);
  await openLink(page, 'app:100');
  await sees(page, 'FORLYSTELSER');
  return { ...app, walkTo };
}

/** The visible pins on the map. */
const pins = (page: Page) => page.locator('button[data-spot]').filter({ visible: true });
const pin = (page: Page, name: string) => pins(page).and(page.getByRole('button', { name }));
const activePins = (page: Page) => pins(page).and(page.locator('[aria-pressed=true]'));

const topOf = async (page: Page, text: string) =>
  (await page.getByText(text).last().boundingBox())?.y ?? Infinity;

appTest('a place stays open while the visitor walks, and back leads to the list', async (tools) => {
  const { page, walkTo, wait, errors } = await openMap(tools.open, [4, -34], { time: new Date() });
  await sees(page, 'Fundet: 25');
  assert.equal(await pins(page).count(), 25);
  await page.getByTestId('visitor').waitFor({ state: 'attached' });

  await pin(page, 'Svanebådene').click();
  await sees(page, '55 m');
  await eventually(async () => assert.equal(await activePins(page).count(), 1));
  await walkTo([22, -42]);
  await wait(16_000);
  await walkTo([22, -62]);
  await sees(page, '80 m');
  await wait(16_000);
  assert.equal(await activePins(page).count(), 1);

  // A direct event, because the jump of the clock can leave the sheet at a height that hides the button.
  await button(page, 'Tilbage').dispatchEvent('click');
  await sees(page, 'Fundet: 25');
  await eventually(async () => assert.equal(await activePins(page).count(), 0));
  assert.deepEqual(errors, []);
});

/** The text of the first card in the list, if it is visible. */
const firstCard = async (page: Page) => {
  const cards = page.getByRole('button').filter({ has: page.locator('img'), hasText: /\w/ });
  const heading = (await page.getByText(/^Fundet/).boundingBox())!;
  for (const card of await cards.all()) {
    const box = await card.boundingBox();
    if (box && box.width > 300 && box.y > heading.y) return card.innerText();
  }
  return '';
};

appTest('a new order or category shows the list from the top', async (tools) => {
  const { page } = await openMap(tools.open, [4, -34]);
  await sees(page, 'BALLONREJSEN');
  // A real click would first scroll the list, and that hides the choice of the order.
  await page.getByRole('radio', { name: 'NÆRMEST' }).dispatchEvent('click');
  await eventually(async () => assert.match(await firstCard(page), /^MÅNEKARRUSELLEN/));

  await page.getByRole('radio', { name: 'Mad og drikke' }).click();
  await sees(page, 'Fundet: 20');
  await eventually(async () => assert.ok((await topOf(page, 'MAD OG DRIKKE')) > 650));
  assert.equal(await pins(page).count(), 20);
  await eventually(async () => assert.match(await firstCard(page), /FISKEKAJEN|VAFFEL/));
});

appTest('another pin opens its place from the top', async (tools) => {
  const { page } = await openMap(tools.open, [4, -34]);
  await pin(page, 'Svanebådene').dispatchEvent('click');
  const title = (name: string) => page.getByRole('heading', { name }).last();
  await title('Svanebådene').waitFor();
  await button(page, 'Åbningstider').scrollIntoViewIfNeeded();
  await pin(page, 'Ballonrejsen').dispatchEvent('click');
  await eventually(async () => {
    const box = await title('Ballonrejsen').boundingBox();
    assert.ok(box && box.y > 0 && box.y < 844);
  });
});

appTest('a finger on the middle of the handle opens the sheet of a place', async (tools) => {
  const { page, context } = await openMap(tools.open, [4, -34]);
  await pin(page, 'Ballonrejsen').dispatchEvent('click');
  const handleBottom = 404;
  // The sheet is at half height: the button below the handle has arrived.
  await eventually(async () => {
    const { y } = (await button(page, 'Tilbage').boundingBox())!;
    assert.equal(Math.round(y), handleBottom + 16);
  });
  await takesTouches(button(page, 'Tilbage'));

  // Not the mouse: only a finger near a button counts as a touch of the button.
  const devTools = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
    devTools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: heights.map((y) => ({ x: 195, y })),
    });
  await touch('touchStart', handleBottom - 3);
  for (let y = handleBottom; y > 100; y -= 20) await touch('touchMove', y);
  await touch('touchEnd');
  await eventually(async () => assert.ok((await topOf(page, 'Jorden rundt')) < 300));
});

appTest('a filter is applied when its results are opened, not before', async (tools) => {
  const { page } = await openMap(tools.open, [4, -34]);
  const results = page.getByText(/^VIS \d+$/);
  await button(page, 'Filtrer').click();
  await page.getByRole('checkbox', { name: 'DE VILDE' }).click();
  await eventually(async () => assert.equal(await results.innerText(), 'VIS 5'));
  assert.equal(await pins(page).count(), 25);
  await results.click();
  await eventually(async () => assert.equal(await pins(page).count(), 5));

  await button(page, 'Filtrer').click();
  await page.getByRole('checkbox', { name: 'FOR BØRN' }).click();
  await eventually(async () => assert.notEqual(await results.innerText(), 'VIS 5'));
  await button(page, 'Tilbage').click();
  await results.waitFor({ state: 'detached' });
  assert.equal(await pins(page).count(), 5);
});

appTest('distances are shown while the visitor is in the park', async (tools) => {
  const { page, walkTo } = await openMap(tools.open, [0, -260]);
  const nearest = page.getByRole('radio', { name: 'NÆRMEST' });
  await sees(page, 'Fundet: 25');
  assert.equal(await page.getByTestId('visitor').count(), 0);
  assert.equal(await nearest.count(), 0);

  await walkTo([0, -150]);
  await nearest.waitFor();
  await page.getByTestId('visitor').waitFor({ state: 'attached' });
  await walkTo([0, -260]);
  // At the fence, the position can be inside and outside in turns. The list must not jump each time.
  await page.waitForTimeout(2000);
  assert.equal(await nearest.count(), 1);
  await nearest.waitFor({ state: 'detached' });
});

appTest('a position that comes late does not move the map away from a pin', async ({ open }) => {
  const { page } = await open();
  await page.getByRole('tab').last().waitFor({ timeout: 40_000 });
  await page.evaluate(`globalThis.waiting = [];
    navigator.geolocation.getCurrentPosition = (found) => waiting.push(found);`);
  await openLink(page, 'app:100');
  await sees(page, 'FORLYSTELSER');
  const swans = pin(page, 'Svanebådene');
  await swans.click();
  // The map moves to the pin, and then with the sheet.
  await eventually(async () => {
    const seen = await swans.boundingBox();
    await page.waitForTimeout(1000);
    assert.deepEqual(await swans.boundingBox(), seen);
  });
  const before = await swans.boundingBox();

  const coords = JSON.stringify(place([4, -34]));
  await page.evaluate(`waiting.forEach((found) => found({ coords: ${coords} }))`);
  await page.getByTestId('visitor').waitFor({ state: 'attached' });
  await page.waitForTimeout(1000);
  assert.deepEqual(await swans.boundingBox(), before);
});

appTest('a visitor who allows the position only later appears on the map', async ({ open }) => {
  const { page, context } = await open();
  await page.getByRole('tab').last().waitFor({ timeout: 40_000 });
  await openLink(page, 'app:100');
  await sees(page, 'FORLYSTELSER');
  await page.waitForTimeout(1000);
  await setVisibility(page, 'hidden');
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation(place([4, -34]));
  await setVisibility(page, 'visible');
  await page.getByTestId('visitor').waitFor({ state: 'attached' });
});

appTest('the map of a page shows its place and does not change the map below it', async (tools) => {
  const { page, walkTo, errors } = await openMap(tools.open, [4, -34]);
  await sees(page, 'NÆRMEST');
  await walkTo([22, -62]);
  await openLink(page, `app:6|${contentId('aakanden')}`);
  await eventually(async () =>
    assert.equal(await pins(page).last().getAttribute('aria-label'), 'Restaurant Åkanden'),
  );
  // The map below shows rides.
  await pins(page).last().click();
  await sees(page, 'Prisniveau');
  await page.waitForTimeout(500);
  assert.equal(await pins(page).last().getAttribute('aria-pressed'), 'true');
  await button(page, 'Luk').click();

  await pin(page, 'Svanebådene').last().click();
  await sees(page, '80 m');
  assert.deepEqual(errors, []);
});

appTest('a link to a new place on the map loads the place', async ({ open }) => {
  const { page, park } = await openMap(open, [4, -34]);
  for (const [list, title] of [
    ['rides', 'Nordlyset'],
    ['events', 'Lygtefesten'],
  ] as const) {
    const Id = contentId(title);
    const { Data = [] } = park.lists.read('da', [list])[list] as { Data?: RideWire[] };
    const added = { ...Data[0], Id, PageTitle: title, IntroductionHeadline: title };
    park.lists.replace(list, [...Data, added]);
    await openLink(page, `app:6|${Id}`);
    await pin(page, title).waitFor();
    // The sheet shows the place, not the list of all rides.
    await page.getByRole('heading', { name: title }).waitFor();
    await button(page, 'Luk').click();
  }
});
