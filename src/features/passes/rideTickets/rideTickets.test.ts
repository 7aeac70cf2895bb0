import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { setProfile } from '@/features/account/mitVeloraSlice';
import { rideBasketSelectors, setRideBasket } from '@/features/shop/basket/basketSlice';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';

import { contentId } from '../../../../park-server/content/contentId';
import type { Mood } from '../../../../park-server/moods';

import {
  createRideTicketBasketForCheckout,
  getRideTicketRequest,
  rideTicketMarkUsageRequest,
} from './rideTicketActions';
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

test.each<[string, Mood | undefined, string, boolean, string | undefined]>([
  ['is used', undefined, 'resolve', true, undefined],
  ['stays as it is', { path: MARK, refuse: 'Turen er lukket' }, 'reject', false, 'Turen er lukket'],
  [
    'is used though its answer is lost',
    { path: MARK, lose: true },
    'reject',
    true,
    danishTexts.GeneralNoInternetDescription,
  ],
  ['stays unused after a logout', { path: MARK, status: 403 }, 'reject', false, undefined],
])('a swiped ticket %s', async (_, mood, outcome, isUsed, alert) => {
  const app = await openAsSigne(...(mood ? [mood] : []));
  const used = () => rideTicketSelector.isRideTicketUsed(app.store.getState(), TICKET);
  const callbacks: [string, boolean][] = [];
  const record = (name: string) => () => void callbacks.push([name, used()]);
  app.store.dispatch(rideTicketMarkUsageRequest(record('resolve'), record('reject'), TICKET));
  await advanceClock(1000);
  expect(callbacks).toEqual([[outcome, outcome === 'resolve']]);
  expect(used()).toBe(isUsed);
  expect(app.alert()).toBe(alert);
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

test('tickets for a ride are paid from their own basket; a failure leaves the old one', async () => {
  const { store, park, alert, opened } = await openAsSigne({
    path: 'CreateRideTicketBasket',
    drop: true,
  });
  const buy = async () => {
    store.dispatch(createRideTicketBasketForCheckout(contentId('ticket-swan-boats'), 2));
    await advanceClock(1000);
  };
  const basket = () => rideBasketSelectors.basket(store.getState());
  store.dispatch(setRideBasket({ id: 'filled' }));
  await buy();
  expect([basket().id, alert()]).toEqual(['filled', danishTexts.GeneralNoInternetDescription]);

  park.moods.clear();
  await buy();
  expect(basket()).toMatchObject({ totalWithDiscount: 100, orderLines: [{ quantity: 2 }] });
  expect(purchaseSelectors.purchaseContext(store.getState())).toBe('SINGLE_RIDE');
  expect(purchaseSelectors.creditCards(store.getState()).map(({ maskedPan }) => maskedPan)).toEqual(
    ['**** 4321', '**** 5588'],
  );
  expect(opened.map(({ name }) => name)).toEqual(['APP_SHOP_PAYING_SCENE']);

  const { id } = basket();
  store.dispatch(setProfile(null));
  await buy();
  expect(basket().id).toBe(id);
});
