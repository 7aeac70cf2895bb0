import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { forgetMember } from '@/core/member/forgetMember';
import { startupRequest } from '@/core/start/loadingActions';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { DAY, MINUTE, SECOND } from '@/core/time/durations';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { startAccountLoad } from '@/features/passes/onTheirWay/awaitedAccount';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { newBasketItem } from '@/features/shop/basket/basketItem';
import {
  buy,
  loseAddress,
  openShop,
  purchases,
  type ShopApp,
} from '@/features/shop/purchase/testPurchases';
import { addEntitlementToBasketRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';

import { contentId } from '../../../../park-server/content/contentId';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

holdClock({ doNotFake: ['requestAnimationFrame'] });
hideLogs('error');

/** `shows`: the part of the account with the purchase, a text in it, and how often it is there. */
type Kind = (typeof purchases)[keyof typeof purchases] & { shows: [string, RegExp, number?] };

const dayTicket = (daysFromNow: number): Kind => ({
  buyer: 'viggo',
  async choose({ send }: ShopApp) {
    const productId = contentId('day-adult');
    const selectedDate = Date.now() + daysFromNow * DAY;
    const basketItem = newBasketItem({ productId, quantity: 1, selectedDate });
    await send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
    navigationService.navigate('APP_SHOP_BASKET_SCENE');
  },
  shows: ['ENTRÉ', /^Dagsbillet, voksen$/],
});

const kinds: Record<string, Kind> = {
  'a day ticket': dayTicket(0),
  'a day ticket that has no code yet': dayTicket(30),
  'a ride pass beside day tickets': {
    ...purchases.tickets,
    buyer: 'signe',
    shows: ['TURPAS', /^Turpas$/, 2],
  },
  'a ride pass whose number the server leaves out': {
    buyer: 'signe',
    async choose(app: ShopApp) {
      const data = { PlaceOrderStatus: 'Succeeded' };
      app.park.moods.add({ path: 'GetBasketPlaceOrderStatus', data });
      await purchases.tickets.choose(app);
    },
    shows: ['TURPAS', /^Turpas$/, 2],
  },
  'tickets for a ride': {
    ...purchases['tickets for a ride'],
    shows: ['TURE', /^Enkelttur: Månekarrusellen/, 2],
  },
  'a first season card': {
    ...purchases['a season card'],
    shows: ['NYE KORT', /^Hvem skal have kortet/],
  },
  'another season card': {
    ...purchases['a season card'],
    buyer: 'kaj',
    shows: ['NYE KORT', /^Hvem skal have kortet/],
  },
  'a better season card': {
    ...purchases['a better season card'],
    shows: ['MINE KORT', /^Guldkort/, 2],
  },
  'a better ride pass': {
    ...purchases['a better tour pass'],
    buyer: 'signe',
    shows: ['TURPAS', /^Turpas$/],
  },
  'a better ride pass of a season card': {
    buyer: 'signe',
    async choose({ send }: ShopApp) {
      await send(addEntitlementToBasketRequest('400700005236', contentId('tour-pass-plus-photos')));
      navigationService.navigate('APP_SHOP_BASKET_SCENE');
    },
    shows: ['MINE KORT', /^Guldkort/],
  },
};

/** The account page, also while the question about the app covers it. */
const parts = () => screen.queryAllByRole('radio', { hidden: true });
const isChosen = (part: HTMLElement) => part.getAttribute('aria-checked') === 'true';
const account = ([, text]: Kind['shows']) => [
  parts().find(isChosen)?.textContent,
  screen.queryAllByText(text).length || screen.queryAllByLabelText(text).length,
];
const noTickets = () => screen.queryByText(danishLabels.TicketsAndTourpassNoTickets!);

/** Closes the receipt with its button. */
async function leaveReceipt() {
  for (let taps = 0; taps < 4 && getScreen().name !== 'MIT_VELORA_SCENE'; taps += 1) {
    const button = screen.queryAllByText(/^(se dit køb|gør kortet klar|se dit nye kort)$/i).at(-1);
    if (button && getScreen().name !== 'APP_SHOP_RECIEPT') fireEvent.click(button);
    else navigationService.goBack();
    await advanceClock(1500);
  }
}

const entries: StorageEntry<unknown>[] = Object.values(persistentStorage);

/** The phone closes the app, and the buyer opens it again and looks for the purchase. */
async function restart({ park }: ShopApp, part: string) {
  const stored = entries.map((entry) => entry.get());
  const app = await openNavigation({ park });
  entries.forEach((entry, index) => entry.set(stored[index]));
  await app.send(startupRequest());
  await advanceClock(1000);
  const section = part.includes('KORT') ? 'veloraCards' : 'ticketsAndTourpass';
  await app.send(appLinkRequest(scenes.getMitVeloraScene(section)));
  await advanceClock(1000);
}

const isOnItsWay = () => screen.queryAllByText(danishTexts.PurchaseOnItsWay).length > 0;

/** In milliseconds. */
const deliveries = [
  { delay: 0, isRestarted: true },
  { delay: 3000, isRestarted: true },
  { delay: MINUTE, isRestarted: true },
  { delay: MINUTE, isRestarted: false },
];

async function openWith(buyer: string, delay: number) {
  const app = await openShop({ moods: [{ path: 'arrival', delay }] });
  // Otherwise the account page first asks about push messages.
  persistentStorage.lastCheckPushMitVelora.set(Date.now());
  await app.logIn(buyer);
  return app;
}

test.each(Object.keys(kinds))('the buyer finds %s, also if it arrives late', async (name) => {
  const { buyer, choose, shows } = kinds[name]!;
  const [part, , count = 1] = shows;
  const isUpgrade = name.includes('better');
  for (const { delay, isRestarted } of deliveries) {
    const isLate = delay === MINUTE;
    const app = await openWith(buyer, delay);
    // The page that the buyer looked at last.
    await app.send(appLinkRequest(scenes.getMitVeloraScene('ticketsAndTourpass')));
    await choose(app);
    await buy(app, `${buyer}@velora.test`, buyer === 'kaj' ? 'new card' : 'saved card');
    await leaveReceipt();
    if (!isLate) expect(account(shows)).toEqual([part, count]);
    if (isRestarted) await restart(app, part);
    expect(noTickets()).toBeNull();
    expect(isOnItsWay()).toBe(isLate && !isUpgrade);
    await advanceClock(MINUTE + 10 * SECOND);
    if (isRestarted) {
      fireEvent.click(parts().find(({ textContent }) => textContent === part)!);
      await advanceClock(SECOND);
    }
    expect(account(shows)).toEqual([part, count]);
    expect(isOnItsWay()).toBe(false);
  }
});

test.each([
  ['a ride pass beside day tickets', 'MIT_VELORA_SCENE'],
  ['tickets for a ride', 'SCANNABLE_FULL_SCREEN_SCENE'],
  ['a first season card', 'ASSIGN_CARD_GATE_SCENE'],
])(
  'the receipt of %s leads to it, also if the account was loaded before the order',
  async (name, opens) => {
    const { buyer, choose, shows } = kinds[name]!;
    const app = await openWith(buyer, 0);
    await app.send(appLinkRequest(scenes.getMitVeloraScene('ticketsAndTourpass')));
    await choose(app);
    await buy(app, `${buyer}@velora.test`, 'new card', async (order) => {
      app.park.orders.place(app.park.orders.findPayment(order.report.transactionId)!);
      await advanceClock(SECOND);
      await app.run(updateProfileFromServer);
      await app.send(order);
      await advanceClock(4 * SECOND);
    });
    if (getScreen().name === 'APP_SHOP_RECIEPT') navigationService.goBack();
    await advanceClock(SECOND);
    const button = screen.queryByText(/^(se dit køb|gør kortet klar)$/i);
    if (button) fireEvent.click(button);
    await advanceClock(SECOND);
    expect([getScreen().name, account(shows)[0]]).toEqual([opens, shows[0]]);
  },
);

test('a member without an address finds a purchase that arrives late', async () => {
  const app = await openWith('viggo', MINUTE);
  await loseAddress(app, 'viggo');
  await purchases.tickets.choose(app);
  await buy(app, '', 'new card');
  await leaveReceipt();
  expect([noTickets(), isOnItsWay()]).toEqual([null, true]);
  await advanceClock(2 * MINUTE);
  expect(account(kinds['a ride pass beside day tickets']!.shows)).toEqual(['TURPAS', 1]);
});

test('a buyer whose login has expired since the purchase finds it after the next login', async () => {
  const app = await openWith('viggo', MINUTE);
  await purchases.tickets.choose(app);
  await buy(app, 'viggo@velora.test', 'saved card');
  await leaveReceipt();
  await app.run(forgetMember, 'expired');
  await app.logIn('viggo');
  await app.send(appLinkRequest(scenes.getMitVeloraScene('ticketsAndTourpass')));
  await advanceClock(SECOND);
  expect(isOnItsWay()).toBe(true);
  await advanceClock(2 * MINUTE);
  expect(account(kinds['a ride pass beside day tickets']!.shows)).toEqual(['TURPAS', 1]);
  await app.run(forgetMember, 'loggedOut');
  expect(persistentStorage.purchasesOnTheirWay.get()).toBeNull();
});

test('the account page loads a purchase that arrives after the app has stopped asking', async () => {
  const app = await openWith('viggo', 20 * MINUTE);
  const kind = kinds['another season card']!;
  await kind.choose(app);
  await buy(app, 'viggo@velora.test', 'new card');
  await advanceClock(14 * MINUTE);
  expect(isOnItsWay()).toBe(true);
  // The buyer looks at the account page.
  startAccountLoad(0);
  await advanceClock(8 * MINUTE);
  const asked = app.requests('GetProfile');
  await advanceClock(6 * MINUTE);
  expect(app.requests('GetProfile')).toBe(asked);
  expect(isOnItsWay()).toBe(false);
  expect(app.alert()).toBe(danishTexts.OrderMissingText);
  await app.press();
  await leaveReceipt();
  await advanceClock(10 * SECOND);
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  expect(account(kind.shows)).toEqual(['NYE KORT', 1]);
});
