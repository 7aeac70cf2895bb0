import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';

import { appTest, eventually } from './appTest';
import { button, sees, takesTouches } from './onPage';

const food = { path: '/?link=app:202', time: new Date('2027-06-12T14:00+02:00') };

/** The texts of the cards, from top to bottom. */
const names = (page: Page) => page.getByRole('button').filter({ hasText: /kr\./ }).allInnerTexts();

/** Records the searches that the app sends to the booking service. */
function recordSearches(page: Page) {
  const searches: string[] = [];
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url());
    if (pathname !== '/tables/availability') return;
    const arrivals = searchParams.get('Arrival')?.split(',') ?? [];
    searches.push(`${searchParams.get('Persons')}: ${arrivals[0]}-${arrivals.at(-1)}`);
  });
  return searches;
}

const chooseBooking = (page: Page) =>
  page.getByRole('radio', { name: 'BOOK BORD' }).click({ timeout: 40_000 });

appTest('a phone in another time zone shows free tables in Danish time', async ({ open }) => {
  const app = await open({ ...food, timeZone: 'America/New_York' });
  const { page, errors } = app;
  const searches = recordSearches(page);
  const filter = button(page, 'Filtrer');
  await filter.click({ timeout: 40_000 });
  await page.getByRole('checkbox', { name: 'DANSK' }).click();
  // The list must appear even if the phone never finds its position.
  await page.evaluate('navigator.geolocation.getCurrentPosition = () => {}');
  await button(page, /^VIS$/).click();
  await page.getByText('BRASSERIE LANTERNEN').waitFor({ state: 'detached' });
  assert.equal(await filter.getAttribute('aria-pressed'), 'true');
  assert.match((await names(page))[0] ?? '', /^DEN GYLDNE HJORT/);

  await chooseBooking(page);
  await sees(page, '14:45');
  assert.deepEqual(searches, ['2: 14:00-17:00']);
  assert.equal(await page.getByText('16:15').count(), 0);
  // The page taps by itself, because on a busy computer the test may pause for a second.
  await button(page, '+ pers.').evaluate(async (more: HTMLElement) => {
    for (let tap = 0; tap < 3; tap += 1) {
      more.click();
      await new Promise(requestAnimationFrame);
    }
  });
  await sees(page, '5 pers.');
  await app.wait(1100);
  await eventually(() => assert.deepEqual(searches.slice(1), ['5: 14:00-17:00']));

  await button(page, '14:45').click();
  const booking = page.frameLocator('iframe');
  await booking.getByText('Bord til 5, 12-06-2027 kl. 14:45').waitFor();
  await takesTouches(page.locator('iframe'));
  await booking.getByRole('button', { name: 'Book bordet' }).click();
  await booking.getByText('Tak! Bordet er jeres.').waitFor();
  assert.deepEqual(errors, []);
});

appTest(
  'tables stay on screen after a failed request, and large groups write an email',
  async ({ open }) => {
    const app = await open(food);
    const { page, park } = app;
    await chooseBooking(page);
    await sees(page, '14:45');
    park.moods.add({ path: '/tables/', data: { error: 'Busy' }, times: 1 });
    await page.mouse.move(195, 90);
    await page.mouse.down();
    await page.mouse.move(195, 400, { steps: 10 });
    await page.mouse.up();
    await button(page, /^ok$/i).click();
    await sees(page, '14:45');

    for (let tap = 0; tap < 9; tap += 1) await button(page, '+ pers.').click();
    await button(page, /^skriv til os$/i).click();
    await eventually(async () => {
      const opened = (await app.calls()).filter(({ name }) => name === 'urlOpener.open');
      assert.match(String(opened.at(-1)?.args[0]), /^mailto:.+\?subject=Bord%20til%20mange/);
    });
    await button(page, 'Luk').click();
    await sees(page, '10 pers.');
  },
);
