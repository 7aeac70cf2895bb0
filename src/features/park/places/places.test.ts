import { createTestApp } from '@/app/testApp';
import { getDistanceToInterestPointsFromUser } from '@/features/map/distance/getDistances';
import { parkCentre } from '@/features/park/area/parkArea';
import { allRides } from '@/features/park/filters/filterSlice';
import { filterFoods, filterRides } from '@/features/park/filters/placeFilters';
import { dataSaga } from '@/server/cache/dataSaga';

import { rides as sendRides } from '../../../../park-server/content/rides';

import { assembleFoods } from './assembleFoods';
import { assembleRides } from './assembleRides';
import { getHeaderTitleForLocation, placeKinds } from './placeKinds';
import { rideSelector, setRides } from './rideSlice';
import { getUniqueInterestPoints, sortInterestPointByAlphabetOrDistance } from './sortPlaces';

const sent = () => sendRides({ language: 'da', now: Date.now() });

test('a change to games only is stored, and an answer without changes keeps the distances', async () => {
  const app = createTestApp();
  await app.run(dataSaga);
  const rides = () => rideSelector.rides(app.store.getState());
  const games = () => rideSelector.games(app.store.getState()).map(({ title }) => title);
  const reload = () => app.run(dataSaga, { rides: true, refresh: true });

  app.store.dispatch(setRides(getDistanceToInterestPointsFromUser(rides(), parkCentre)));
  await reload();
  expect(rides()[0]?.distanceToUser).toEqual(expect.any(Number));

  const renamed = sent().map((ride) =>
    ride.IntroductionHeadline === 'Ringspillet' ? { ...ride, IntroductionHeadline: 'Ringe' } : ride,
  );
  expect(games()).toContain('Ringspillet');
  app.park.lists.replace('rides', renamed);
  await reload();
  expect(games()).toContain('Ringe');
});

test.each([
  ['The Tower', 'Tower'],
  ['THE TOWER', 'TOWER'],
  ['Theatre', 'Theatre'],
  ['', 'Page'],
])('%s is sorted as %s', (IntroductionHeadline, sortTitle) => {
  const PageTitle = 'The Page';
  const answer = { Data: [{ Id: '{1}', IntroductionHeadline, PageTitle }], LastUpdatedUtc: '' };
  const [ride] = assembleRides(answer, []);
  expect(ride?.sortTitle).toBe(sortTitle);
  expect(ride).toMatchObject({ media: [], facts: [], OpeningHoursPeriods: [] });
});

test('the first matching kind gives a place its title, and an unknown kind has none', () => {
  const keywords = [placeKinds.toilet.keyword, placeKinds.shop.keyword];
  expect(getHeaderTitleForLocation({ keywords })).toBe('HeaderTitleLocationStore');
  expect(getHeaderTitleForLocation({})).toBe('');
});

test('lists are sorted by character code, and the last of two places with the same id is kept', () => {
  const places = ['apple', 'Årslev', 'Zoo'].map((title, index) => ({ id: title, title, index }));
  const titles = (list: { title: string }[]) => list.map(({ title }) => title);
  const byName = sortInterestPointByAlphabetOrDistance([...places], 'FILTER_BY_ALPHABETICAL_ORDER');
  expect(titles(byName)).toEqual(['Zoo', 'apple', 'Årslev']);

  const far = places.map((place) => ({
    ...place,
    distanceToUser: place.index ? 90 / place.index : null,
  }));
  const byDistance = sortInterestPointByAlphabetOrDistance(far, 'FILTER_BY_DISTANCE');
  expect(titles(byDistance)).toEqual(['apple', 'Zoo', 'Årslev']);

  const twice = [
    { id: 'a', at: 1 },
    { id: 'b', at: 2 },
    { id: 'a', at: 3 },
  ];
  expect(getUniqueInterestPoints(twice).map(({ at }) => at)).toEqual([2, 3]);
});

test('the lists leave out rides and restaurants that are not translated', () => {
  const places = [{ IntroductionHeadline: 'Tower' }, { PageTitle: 'Swing' }, {}];
  const Data = places.map((place, index) => ({ Id: `{${index}}`, ...place }));
  const rides = filterRides(assembleRides({ Data }, []), allRides);
  const foods = filterFoods(assembleFoods({ Data }, []), []);
  expect([rides, foods].map((list) => list.map(({ title }) => title))).toEqual([
    ['Tower', 'Swing'],
    ['Swing', 'Tower'],
  ]);
});
