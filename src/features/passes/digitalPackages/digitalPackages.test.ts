import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { LOAD_FINISHED } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';

import type { Mood } from '../../../../park-server/moods';

import { filterDigitalPackages, getDigitalPackageDetails } from './digitalPackageActions';
import { digitalPackageSelector } from './digitalPackagesSlice';

holdClock();

const [ADULT, CHILD] = ['300700004111', '300700004222'];
const PAGE = 'GetPackageDetails';

test('a package keeps its last known parts when a refresh fails', async () => {
  const { store, park, requests, alert, logIn } = createTestApp();
  await logIn('signe');
  const ask = async (visualId: string, pause = 100) => {
    store.dispatch(getDigitalPackageDetails(visualId));
    await advanceClock(pause);
  };
  const shown = (visualId: string) => ({
    updating: digitalPackageSelector.getPackage(store.getState(), visualId)?.updating,
    parts: digitalPackageSelector.getPackageDetails(store.getState(), visualId).length,
  });
  await ask(ADULT);
  await ask(CHILD);
  await ask(ADULT);
  expect(requests(PAGE)).toBe(2);
  expect([shown(ADULT), shown(CHILD)]).toEqual([
    { updating: false, parts: 4 },
    { updating: false, parts: 3 },
  ]);

  await advanceClock(16_000);
  park.moods.add({ path: PAGE, delay: 1000, drop: true });
  await ask(ADULT);
  expect(shown(ADULT)).toEqual({ updating: true, parts: 4 });
  await advanceClock(2000);
  expect(shown(ADULT)).toEqual({ updating: false, parts: 4 });
  expect(alert()).toBeUndefined();
});

test.each<[string, Mood]>([
  ['without a connection', { path: PAGE, drop: true }],
  ['after an answer without the package', { path: PAGE, data: {} }],
])('%s nothing covers the code of a package that was never opened', async (_, mood) => {
  const { store, alert, logIn } = createTestApp({ park: { moods: [mood] } });
  await logIn('signe');
  store.dispatch(getDigitalPackageDetails(ADULT));
  await advanceClock(100);
  expect([alert(), store.getState().spinners]).toEqual([undefined, []]);
  expect(persistentStorage.digitalPackages.get()).toEqual([]);
});

test('packages are saved for the next start, until the member no longer has them', async () => {
  const { store, logIn } = createTestApp();
  await logIn('signe');
  const kept = () =>
    persistentStorage.digitalPackages.get()?.map(({ digitalPackage }) => digitalPackage.visualId);
  for (const visualId of [ADULT, CHILD]) {
    store.dispatch(getDigitalPackageDetails(visualId));
    await advanceClock(100);
  }
  expect(kept()).toEqual([ADULT, CHILD]);
  store.dispatch(filterDigitalPackages([CHILD]));
  await advanceClock(100);
  expect(kept()).toEqual([CHILD]);
  store.dispatch({ type: LOAD_FINISHED });
  await advanceClock(100);
  expect(digitalPackageSelector.getPackage(store.getState(), ADULT)).toBeUndefined();
  expect(digitalPackageSelector.getPackageDetails(store.getState(), CHILD)).toHaveLength(3);
});
