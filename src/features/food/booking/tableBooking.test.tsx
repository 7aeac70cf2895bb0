import { act, fireEvent, screen } from '@testing-library/react';

import { assembleSettings } from '@/app/dataTypes/assembleSettings';
import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import type { Language } from '@/core/config/languages';
import { setAppSettings } from '@/core/config/settingsSlice';
import { danishTexts } from '@/core/language/danishTexts';
import { MINUTE, SECOND } from '@/core/time/durations';
import { FoodListScene } from '@/features/food/list/FoodListScene';
import { assembleFoods, type FoodRecord } from '@/features/park/places/assembleFoods';
import {
  ALL_PLACES,
  BOOKING,
  foodSelector,
  setFoods,
  switchFoodTab,
  type FoodTab,
} from '@/features/park/places/foodSlice';
import { navigationService } from '@/navigation/navigationService';
import { appStateService } from '@/platform/appStateService';

import { foods } from '../../../../park-server/content/foods';
import { settings } from '../../../../park-server/content/settings';
import type { Mood } from '../../../../park-server/moods';

import { toBookingPage } from './bookingPage';
import { getArrivals, getParkMinute, toBookable, toServiceDay } from './bookingTime';
import { byFirstTable, type BookingItem } from './sortBookingItems';
import { searchTables } from './tableBookingActions';
import { TableBookingRow } from './TableBookingRow';
import { TableBookingSearchButtons } from './TableBookingSearchButtons';
import {
  setTableBookingPersons,
  setTableBookingTime,
  tableBookingSelector,
} from './tableBookingSlice';

const at = (time: string) => new Date(`2027-${time}+02:00`);

holdClock({ now: at('06-12T14:00') });

/** An app with restaurants loaded that records its requests to the booking service. */
function openApp(moods: Mood[] = []) {
  const asked: URLSearchParams[] = [];
  const app = createTestApp({ park: { moods } });
  const toPark = globalThis.fetch;
  globalThis.fetch = (address, init) => {
    const url = new URL(String(address), 'http://park');
    if (url.pathname.startsWith('/tables/')) asked.push(url.searchParams);
    return toPark(address, init);
  };
  const about = { language: 'da', now: Date.now() } as Parameters<typeof foods>[0];
  const [record] = assembleSettings({ Data: settings(), LastUpdatedUtc: '' });
  app.store.dispatch(setAppSettings(record!));
  app.store.dispatch(setFoods(assembleFoods({ Data: foods(about), LastUpdatedUtc: '' }, [])));
  const search = async () => {
    app.store.dispatch(searchTables());
    await advanceClock(SECOND);
  };
  return { ...app, asked, search };
}

test.each([
  ['09:00', '6/12/2027', '11:00', '14:00', 13],
  ['14:00', '6/12/2027', '14:00', '17:00', 13],
  ['14:50', '6/12/2027', '15:00', '18:00', 13],
  ['19:46', '6/12/2027', '20:00', '23:00', 13],
  ['21:30', '6/12/2027', '21:30', '23:30', 9],
  ['22:50', '6/12/2027', '23:00', '24:00', 5],
  ['23:30', '6/13/2027', '11:00', '14:00', 13],
])('a search at %s is for %s from %s to %s', (now, day, first, last, count) => {
  jest.setSystemTime(at(`06-12T${now}`));
  const from = toBookable(getParkMinute());
  const arrivals = getArrivals(from);
  expect([toServiceDay(from), arrivals[0], arrivals.at(-1), arrivals.length]).toEqual([
    day,
    first,
    last,
    count,
  ]);
});

test.each<[Language, string, string]>([
  ['en', '?id=5#step=2', '?id=5&lang=en#step=2'],
  ['da', '?id=5&date=3/7/2026&time=18:00', '?id=5&date=07-03-2026&time=18:00&lang=da'],
  ['en', '?id=5&date=3/7/2026&time=18:00', '?id=5&date=07/03/2026&time=18:00&lang=en'],
  ['en', '?place=5', '?place=5'],
])('the booking page is in the visitor’s language (%s): %s', (language, page, spoken) => {
  expect(toBookingPage(`https://tables.example/${page}`, language)).toBe(
    `https://tables.example/${spoken}`,
  );
});

test('restaurants are sorted by the earliest table, full ones last', () => {
  const place = (title: string, ...times: string[]) =>
    ({
      title,
      easyTableBookingPlaceToken: title,
      availableTimes: times.map((time) => ({ time })),
    }) as BookingItem;
  const elsewhere = { title: 'D' } as FoodRecord;
  const items = [place('A', '18:30'), place('B', '17:45'), place('C'), elsewhere];
  expect(items.sort(byFirstTable).map(({ title }) => title)).toEqual(['B', 'A', 'D', 'C']);
});

test.each([
  ['in the minute when the app starts', '06-12T14:00', '6/12/2027', '14:00'],
  ['after several hours on the same page', '06-12T18:20', '6/12/2027', '18:30'],
  ['on the next day', '06-13T12:00', '6/13/2027', '12:00'],
])('searches for tables %s', async (_, later, day, first) => {
  const { asked, search } = openApp();
  jest.setSystemTime(at(later));
  await search();
  expect(asked.map((query) => [query.get('Date'), query.get('Arrival')?.slice(0, 5)])).toEqual([
    [day, first],
  ]);
});

test('a slow search leaves the app free after 2 seconds, and says that it goes on', async () => {
  const { store, park, search, render } = openApp();
  store.dispatch(switchFoodTab(BOOKING));
  await act(async () => void render(<FoodListScene />));
  park.moods.add({ path: '/tables/', delay: 10_000 });
  await search();
  expect(store.getState().spinners).not.toEqual([]);
  await advanceClock(SECOND);
  expect(store.getState().spinners).toEqual([]);
  screen.getByText(danishTexts.LOADING_TEXT);
  await advanceClock(10_000);
  expect(screen.queryByText(danishTexts.LOADING_TEXT)).toBeNull();
});

test.each<[string, Partial<Mood>, string]>([
  [
    'refuses',
    { data: { error: 'Unknown token', available_places: [] } },
    danishTexts.ErrorTextGeneric,
  ],
  ['answers nonsense', { data: {} }, danishTexts.ErrorTextGeneric],
  ['cannot be reached', { drop: true }, danishTexts.GeneralNoInternetDescription],
])(
  'when the service %s, only the pages with tables say so, and keep theirs',
  async (_, mood, text) => {
    const log = jest.spyOn(console, 'log').mockImplementation();
    const page = jest.spyOn(navigationService, 'getCurrentRoute');
    page.mockReturnValue({ key: '', name: 'FOOD_LIST_SCENE' });
    const { store, park, search, alert, alerts } = openApp();
    const idle = store.getState().spinners;
    await search();
    const found = tableBookingSelector.places(store.getState());
    expect(found.map(({ title }) => title)).toContain('Brasserie Lanternen');

    park.moods.add({ path: '/tables/', ...mood });
    await search();
    expect(alert()).toBe(text);
    expect(tableBookingSelector.places(store.getState())).toEqual(found);
    expect(store.getState().spinners).toEqual(idle);
    expect(JSON.stringify(log.mock.calls)).not.toContain(
      settings()[0]!.EasyTableBookingApiToken as string,
    );

    // The sheet with the time may still be closing.
    page.mockReturnValue({ key: '', name: 'FOOD_SELECT_TABLE_BOOKING_TIME_SCENE' });
    await search();
    expect(alerts()).toEqual([text, text]);
    page.mockReturnValue({ key: '', name: 'SCANNABLE_FULL_SCREEN_SCENE' });
    await search();
    expect(alerts()).toEqual([text, text]);
  },
);

test('a number and a time selected at the same moment are both searched for', async () => {
  const { store, asked, render } = openApp();
  await act(async () => void render(<TableBookingSearchButtons pageName="FOOD_LIST_SCENE" />));
  const more = screen.getByLabelText('+ pers.');
  for (let tap = 0; tap < 3; tap += 1) fireEvent.click(more);
  screen.getByText('5 pers.');
  await act(async () => void store.dispatch(setTableBookingTime(Date.UTC(2027, 5, 20, 18, 30))));
  await advanceClock(2 * SECOND);
  expect(asked.map((query) => [query.get('Persons'), query.get('Date')])).toEqual([
    ['5', '6/20/2027'],
    ['5', '6/20/2027'],
  ]);
});

test('times can be tapped only if they are for the day and the number on the screen', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const { store, park, asked, render, search } = openApp();
  const token = foodSelector
    .foods(store.getState())
    .find(({ title }) => title === 'Brasserie Lanternen')?.easyTableBookingPlaceToken;
  await act(async () => {
    render(
      <>
        <TableBookingSearchButtons pageName="FOOD_SCENE" />
        <TableBookingRow placeToken={token} />
      </>,
    );
  });
  await act(search);
  const isOff = (time: string) => screen.getByText(time).closest('[aria-disabled="true"]') !== null;
  expect(isOff('14:45')).toBe(false);

  fireEvent.click(screen.getByLabelText('+ pers.'));
  expect(isOff('14:45')).toBe(true);
  await advanceClock(2 * SECOND);
  expect(isOff('14:45')).toBe(false);

  park.moods.add({ path: '/tables/', drop: true, times: 1 });
  await act(async () => void store.dispatch(setTableBookingTime(Date.UTC(2027, 5, 20, 14, 0))));
  await advanceClock(SECOND);
  expect(isOff('14:45')).toBe(true);
  const retry = danishTexts.FAILED_TO_LOAD_BUTTON.toUpperCase();
  fireEvent.click(screen.getByText(retry));
  await advanceClock(SECOND);
  expect(isOff('14:45')).toBe(false);
  expect(screen.queryByText(retry)).toBeNull();

  jest.setSystemTime(at('06-20T14:20'));
  await advanceClock(MINUTE);
  expect(screen.queryByText('14:00')).toBeNull();
  expect(isOff('14:45')).toBe(false);
  jest.setSystemTime(at('06-21T12:00'));
  await advanceClock(MINUTE);
  expect(asked.at(-1)?.get('Date')).toBe('6/21/2027');
});

test('a time at which two tables are free is shown twice, and disappears with the next search', async () => {
  const { store, render, search } = openApp();
  const [restaurant] = foodSelector
    .foods(store.getState())
    .filter(({ title }) => title === 'Trattoria Limone');
  const token = restaurant?.easyTableBookingPlaceToken;
  await act(async () => void render(<TableBookingRow placeToken={token} />));
  await act(search);
  expect(screen.getAllByText('14:15')).toHaveLength(2);
  await act(async () => void store.dispatch(setTableBookingTime(Date.UTC(2027, 5, 20, 18, 0))));
  await advanceClock(SECOND);
  expect(screen.queryByText('14:15')).toBeNull();
  expect(screen.getAllByText('18:15')).toHaveLength(2);
});

test.each<[number, FoodTab, number | undefined, string[]]>([
  [20, BOOKING, undefined, ['6/12/2027 14:30']],
  [20, BOOKING, Date.UTC(2027, 5, 20, 18, 0), ['6/20/2027 18:00']],
  [10, BOOKING, undefined, []],
  [20, ALL_PLACES, undefined, []],
])('returning after %i minutes to tab %i with time %s finds %j', async (away, tab, time, found) => {
  const { store, asked, render } = openApp();
  if (time) await act(async () => void store.dispatch(setTableBookingTime(time)));
  asked.length = 0;
  store.dispatch(switchFoodTab(tab));
  await act(async () => void render(<FoodListScene />));
  appStateService.handleAppStateChange('background');
  jest.setSystemTime(Date.now() + away * 60 * SECOND);
  await act(async () => appStateService.handleAppStateChange('active'));
  await advanceClock(SECOND);
  expect(asked.map((query) => `${query.get('Date')} ${query.get('Arrival')?.slice(0, 5)}`)).toEqual(
    found,
  );
});

test('a large family reads how many people a restaurant takes', async () => {
  const { store, render, search } = openApp();
  const place = foodSelector.foods(store.getState()).find(({ title }) => title === 'Kirsebærhaven');
  store.dispatch(setTableBookingPersons(5));
  await act(search);
  render(<TableBookingRow placeToken={place?.easyTableBookingPlaceToken} />);
  screen.getByText('Her er der borde til højst 4 personer.');
});
