import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { resetDataSagas } from '@/server/cache/dataSaga';

import type { Mood } from '../../../../park-server/moods';

import { getRideTicketRequest, rideTicketMarkUsageRequest } from './rideTicketActions';
import { rideTicketSelector } from './rideTicketsSlice';

holdClock();

const TICKET = '300700002226';
const MARK = 'MarkRideticketUsed';

/** Signe has a ticket of each kind. */
async function openAsSigne(...moods: Mood[]) {
  const app = createTestApp({ park: { moods } });
  app.render();
  await app.logIn('signe');
  return app;
}

test.each<[string, Mood[], string, boolean, string | undefined]>([
  ['is used', [], 'resolve', true, undefined],
  ['stays as it is', [{ path: MARK, refuse: 'Lukket' }], 'reject', false, 'Lukket'],
  ['is used though its answer is lost', [{ path: MARK, lose: true }], 'resolve', true, undefined],
  [
    'is used though no answer contains it',
    [
      { path: MARK, data: {} },
      { path: 'GetTicketDetails', data: {} },
    ],
    'resolve',
    true,
    undefined,
  ],
  [
    'is used though its answer has no number',
    [{ path: MARK, data: { Ticket: { Status: 'FullyOrPartiallyUsed' } } }],
    'resolve',
    true,
    undefined,
  ],
  ['never arrives', [{ path: MARK, drop: true }], 'reject', false, danishTexts.ChangeNotMade],
  [
    'may be used without a connection',
    [{ path: '*', drop: true }],
    'reject',
    false,
    danishTexts.ChangeUnclear,
  ],
  ['stays unused after a logout', [{ path: MARK, status: 403 }], 'reject', false, undefined],
  [
    'stays unused when the login ends before the app has looked',
    [
      { path: MARK, drop: true },
      { path: 'GetTicketDetails', status: 403 },
    ],
    'reject',
    false,
    undefined,
  ],
])('a swiped ticket %s', async (_, moods, outcome, isUsed, alert) => {
  const app = await openAsSigne();
  moods.forEach(app.park.moods.add);
  const used = () => rideTicketSelector.isRideTicketUsed(app.store.getState(), TICKET);
  const callbacks: [string, boolean][] = [];
  const record = (name: string) => () => void callbacks.push([name, used()]);
  app.store.dispatch(rideTicketMarkUsageRequest(record('resolve'), record('reject'), TICKET));
  await advanceClock(1000);
  expect(callbacks).toEqual([[outcome, outcome === 'resolve']]);
  expect(used()).toBe(isUsed);
  expect(app.alert()).toBe(alert);
});

test('a used ticket stays used when an answer from before the swipe arrives', async () => {
  const { store, requests } = await openAsSigne({
    path: 'GetTicketDetails',
    late: 5000,
    times: 1,
  });
  store.dispatch(getRideTicketRequest(TICKET));
  await advanceClock(1000);
  store.dispatch(
    rideTicketMarkUsageRequest(
      () => {},
      () => {},
      TICKET,
    ),
  );
  await advanceClock(10_000);
  expect(rideTicketSelector.isRideTicketUsed(store.getState(), TICKET)).toBe(true);
  expect(requests('GetTicketDetails')).toBe(1);
});

test('a used ticket stays used after a restart without a connection', async () => {
  const { store, run, park } = await openAsSigne({ path: 'GetProfile', late: 5000, times: 1 });
  // This answer is from before the swipe.
  persistentStorage.lastUpdatedProfile.set(null);
  const loading = run(resetDataSagas, ['profile']);
  await advanceClock(100);
  // The account takes longer to show the use.
  park.moods.add({ path: 'GetProfile', drop: true });
  const nothing = () => {};
  store.dispatch(rideTicketMarkUsageRequest(nothing, nothing, TICKET));
  await advanceClock(10_000);
  await loading;
  const stored = persistentStorage.profile.get()!.tickets;
  expect(stored.find(({ visualId }) => visualId === TICKET)).toMatchObject({
    ticketStatus: 'FullyOrPartiallyUsed',
    initialUseDate: rideTicketSelector.getInitialUseDate(store.getState(), TICKET),
  });
});

test('a ticket is refreshed every 15 seconds at most, and the spinner hides after 2 seconds', async () => {
  const { store, requests, park, alert } = await openAsSigne({
    path: 'GetTicketDetails',
    delay: 5000,
  });
  const ask = () => store.dispatch(getRideTicketRequest(TICKET));
  const isBusy = () => spinnerSelector.spinners(store.getState()).length > 0;
  ask();
  await advanceClock(1000);
  expect(isBusy()).toBe(true);
  await advanceClock(2000);
  expect(isBusy()).toBe(false);

  await advanceClock(10_000);
  ask();
  await advanceClock(1000);
  expect(requests('GetTicketDetails')).toBe(1);

  await advanceClock(10_000);
  park.moods.add({ path: 'GetTicketDetails', drop: true });
  ask();
  await advanceClock(1000);
  expect(requests('GetTicketDetails')).toBe(2);
  // The ticket is on the screen, whatever the connection is like.
  expect([isBusy(), alert()]).toEqual([false, undefined]);
});
