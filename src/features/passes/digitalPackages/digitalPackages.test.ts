import { LOAD_FINISHED } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { openAsTicketHolder, advanceTimers } from '@/features/passes/tickets/testTickets';

import { filterDigitalPackages, getDigitalPackageDetails } from './digitalPackageActions';
import { digitalPackageSelector } from './digitalPackagesSlice';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const [ADULT, CHILD] = ['300700004111', '300700004222'];
const PAGE = 'GetPackageDetails';

test('a package keeps its last known parts when a refresh fails', async () => {
  const { store, park, requests, alert } = await openAsTicketHolder();
  const ask = async (visualId: string, pause = 100) => {
    store.dispatch(getDigitalPackageDetails(visualId));
    await advanceTimers(pause);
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

  await advanceTimers(16_000);
  park.moods.add({ path: PAGE, delay: 1000, drop: true });
  await ask(ADULT);
  expect(shown(ADULT)).toEqual({ updating: true, parts: 4 });
  await advanceTimers(2000);
  expect(shown(ADULT)).toEqual({ updating: false, parts: 4 });
  expect(alert()).toBeUndefined();
});

test('packages are saved for the next start, until the member no longer has them', async () => {
  const { store } = await openAsTicketHolder();
  const kept = () =>
    persistentStorage.digitalPackages.get()?.map(({ digitalPackage }) => digitalPackage.visualId);
  for (const visualId of [ADULT, CHILD]) {
    store.dispatch(getDigitalPackageDetails(visualId));
    await advanceTimers(100);
  }
  expect(kept()).toEqual([ADULT, CHILD]);
  store.dispatch(filterDigitalPackages([CHILD]));
  await advanceTimers(100);
  expect(kept()).toEqual([CHILD]);
  store.dispatch({ type: LOAD_FINISHED });
  await advanceTimers(100);
  expect(digitalPackageSelector.getPackage(store.getState(), ADULT)).toBeUndefined();
  expect(digitalPackageSelector.getPackageDetails(store.getState(), CHILD)).toHaveLength(3);
});
