import { act, fireEvent, screen } from '@testing-library/react';

import { holdClock } from '@/app/testClock';
import { openNavigation } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { linkRequest } from '@/navigation/links/linkActions';
import type { PageList } from '@/server/cache/reloadActions';

import { createPark } from '../../../park-server/createPark';

holdClock();

const gone = danishTexts.AppPageGoneTitle;
const notLoaded = danishTexts.WebPageFailedTitle;

/** Opens the app, and then lets the park publish a record. Returns the record's id and title. */
async function openBeforeNews(list: PageList) {
  const park = createPark();
  const answer = park.lists.read('da', [list])[list];
  const [news, ...old] = answer?.Data as { Id: string; IntroductionHeadline?: string }[];
  park.lists.replace(list, old);
  const app = await openNavigation({ park });
  await app.loadData();
  await app.advance(60_000);
  park.lists.replace(list, null);
  const requests = () => app.requests('GetData');
  return { ...app, requests, id: news?.Id ?? '', title: news?.IntroductionHeadline ?? '' };
}

const text = () => document.body.textContent ?? '';

test.each<[PageList, number]>([
  ['events', 0],
  ['locations', 1],
  ['food', 2],
  ['rides', 3],
  ['frontpageCampaign', 8],
])('a link to a new record of the list %s loads the list and shows it', async (list, type) => {
  const app = await openBeforeNews(list);
  const before = app.requests();
  await app.send(linkRequest(type, app.id));
  await app.advance();
  expect([text().includes(app.title), text().includes(gone), app.requests() - before]).toEqual([
    true,
    false,
    1,
  ]);
});

test('a page is gone only if the server says so', async () => {
  const app = await openBeforeNews('food');
  app.park.moods.add({ path: 'GetData', drop: true, times: 1 });
  await app.send(linkRequest(2, '{unknown}'));
  await app.advance();
  expect([text().includes(gone), text().includes(notLoaded)]).toEqual([false, true]);
  await act(async () => void fireEvent.click(screen.getByText(/^prøv igen$/i)));
  await app.advance();
  expect([text().includes(gone), text().includes(notLoaded)]).toEqual([true, false]);
});

test('a page that takes long to load has a spinner until the answer is there', async () => {
  const app = await openBeforeNews('food');
  app.park.moods.add({ path: 'GetData', delay: 10_000, times: 1 });
  const spinners = () => screen.queryAllByRole('progressbar').length;
  await app.send(linkRequest(2, app.id));
  await app.advance();
  expect([spinners(), text().includes(app.title)]).toEqual([1, false]);
  await app.advance(10_000);
  expect([spinners(), text().includes(app.title)]).toEqual([0, true]);
});
