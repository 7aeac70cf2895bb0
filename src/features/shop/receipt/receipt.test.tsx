import { fireEvent, screen } from '@testing-library/react';

import type { TestAppOptions } from '@/app/testApp';
import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { getScreen } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { newBasketItem } from '@/features/shop/basket/basketItem';
import { quickPurchaseRequest } from '@/features/shop/payment/paymentActions';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import {
  buy,
  openShop,
  purchases,
  type PurchaseName,
  type ShopApp,
} from '@/features/shop/purchase/testPurchases';
import { navigationService } from '@/navigation/navigationService';
import { resetDataSagas } from '@/server/cache/dataSaga';

import { contentId } from '../../../../park-server/content/contentId';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

holdClock({ doNotFake: ['requestAnimationFrame'] });
hideLogs('error');

const press = async (text: RegExp) => {
  fireEvent.click(screen.getAllByText(text).at(-1)!);
  await advanceClock(3000);
};

/** Buys with a saved card, up to the first screen after the payment. */
async function purchase(name: PurchaseName, park?: TestAppOptions['park']) {
  const app = await openShop(park);
  // Otherwise the account page first asks about push messages.
  persistentStorage.lastCheckPushMitVelora.set(Date.now());
  const { buyer, choose } = purchases[name];
  await app.logIn(buyer);
  await choose(app);
  await buy(app, `${buyer}@velora.test`, 'saved card');
  return app;
}

/** The account contains a purchase some seconds after the order. */
const ARRIVAL_MS = 5000;

test('the receipt opens once, when the ride tickets arrive, and the thank-you page leads to them', async () => {
  await purchase('tickets for a ride');
  expect(getScreen().name).toBe('PURCHASE_CONFIRMATION_SCENE');
  await advanceClock(ARRIVAL_MS);
  expect(getScreen().name).toBe('APP_SHOP_RECIEPT');
  expect(screen.getAllByText(/del billet/i)).toHaveLength(2);
  navigationService.goBack();
  await advanceClock(5000);
  expect(getScreen().name).toBe('PURCHASE_CONFIRMATION_SCENE');
  await press(/se dit køb/i);
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  screen.getByLabelText('Enkelttur: Månekarrusellen, 0037');
});

test('the receipt opens also if the server leaves out the number of one ticket', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  const send = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    const answer = await send(...request);
    const text = (await answer.text()).replace(
      /"VisualId":"[^"]*"(?=[^\]]*"PLU")/,
      '"VisualId":null',
    );
    return { ...answer, text: () => Promise.resolve(text) };
  };
  await purchases['tickets for a ride'].choose(app);
  await buy(app, 'viggo@velora.test', 'saved card');
  await advanceClock(ARRIVAL_MS);
  expect(getScreen().name).toBe('APP_SHOP_RECIEPT');
  expect(screen.getAllByText(/del billet/i)).toHaveLength(1);
});

test('the receipt for a ride does not show a ride that another phone on the account has bought', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases['tickets for a ride'].choose(app);
  const viggo = app.park.accounts.find('viggo@velora.test')!;
  const signe = app.park.accounts.find('signe@velora.test')!;
  const others = signe.profile.PrimaryContact!.Tickets!;
  viggo.profile.PrimaryContact = { ...viggo.profile.PrimaryContact!, Tickets: others };
  await buy(app, 'viggo@velora.test', 'saved card');
  await advanceClock(ARRIVAL_MS);
  expect(getScreen().name).toBe('APP_SHOP_RECIEPT');
  expect(screen.getAllByText(/del billet/i)).toHaveLength(2);
});

test('a new season card can be given to its holder, also by a tap before it has arrived', async () => {
  await purchase('a season card', { moods: [{ path: 'arrival', delay: 6000 }] });
  await press(/gør kortet klar/i);
  expect(getScreen().name).toBe('BUY_VELORACARD_SUCCESS_START_SCENE');
  await advanceClock(ARRIVAL_MS);
  expect(getScreen().name).toBe('ASSIGN_CARD_GATE_SCENE');
});

test('a better season card is in the account', async () => {
  const { store } = await purchase('a better season card');
  const count = () =>
    mitVeloraSelector.passes(store.getState())?.filter(({ kind }) => kind === 'GC').length;
  expect(count()).toBe(1);
  await advanceClock(ARRIVAL_MS);
  expect(count()).toBe(2);
});

test('a late answer from before the payment does not take away the new tickets', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases.tickets.choose(app);
  // As when the app comes back from the bank or the payment app.
  app.park.moods.add({ path: 'GetProfile', late: 25_000, times: 1 });
  persistentStorage.lastUpdatedProfile.delete();
  const loading = app.run(resetDataSagas, ['profile']);
  await buy(app, 'viggo@velora.test', 'saved card');
  const tickets = () => mitVeloraSelector.tickets(app.store.getState())?.length;
  await advanceClock(ARRIVAL_MS);
  expect(tickets()).toBe(1);
  await advanceClock(60_000);
  await loading;
  expect(tickets()).toBe(1);
});

test('a buyer with a slow connection does not wait for the account after the payment', async () => {
  const app = await openShop();
  persistentStorage.lastCheckPushMitVelora.set(Date.now());
  await app.logIn('viggo');
  await purchases.tickets.choose(app);
  app.park.moods.add({ path: 'GetProfile', late: 60_000 });
  await buy(app, 'viggo@velora.test', 'saved card');
  await press(/se dit køb/i);
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  screen.getByText(danishTexts.PurchaseOnItsWay);
  // No season card is on its way, so that page still offers to add one.
  fireEvent.click(screen.getByRole('tab', { name: 'Årskort' }));
  screen.getByText(/tilføj dit\s+årskort/i);
  fireEvent.click(screen.getByRole('tab', { name: 'Billetter' }));
  app.park.moods.clear();
  await advanceClock(60_000);
  expect(screen.queryByText(danishTexts.PurchaseOnItsWay)).toBeNull();
  expect(mitVeloraSelector.tickets(app.store.getState())).toHaveLength(1);
});

test('a buyer who looks at the account right after paying does not read that there are no tickets', async () => {
  const app = await openShop();
  persistentStorage.lastCheckPushMitVelora.set(Date.now());
  await app.logIn('viggo');
  await purchases.tickets.choose(app);
  await buy(app, 'viggo@velora.test', 'nothing yet');
  app.park.moods.add({ path: 'GetProfile', late: 60_000 });
  const [card] = purchaseSelectors.creditCards(app.store.getState());
  await app.send(quickPurchaseRequest(() => {}, card!.id));
  while (getScreen().name !== 'PURCHASE_CONFIRMATION_SCENE') await advanceClock(50);
  fireEvent.click(screen.getByText(/se dit køb/i));
  for (let waited = 0; waited < 5000; waited += 200) {
    await advanceClock(200);
    expect(screen.queryByText(danishLabels.TicketsAndTourpassNoTickets!)).toBeNull();
  }
  screen.getByText(danishTexts.PurchaseOnItsWay);
});

test('the codes of new tickets are loaded without opening them', async () => {
  const app = await purchase('tickets');
  const send = globalThis.fetch;
  const readyAt = Date.now() + 20_000;
  navigationService.goBack();
  globalThis.fetch = async (...request) => {
    const answer = await send(...request);
    if (Date.now() > readyAt) return answer;
    const text = (await answer.text()).replaceAll('"BarcodeUrl"', '"NotReady"');
    return { ...answer, text: () => Promise.resolve(text) };
  };
  const codes = () =>
    mitVeloraSelector.tickets(app.store.getState())?.map(({ imageUrl }) => Boolean(imageUrl));
  await advanceClock(ARRIVAL_MS);
  expect(codes()).toEqual([false]);
  await advanceClock(40_000);
  expect(codes()).toEqual([true]);
});

async function buyElevenTickets(app: ShopApp) {
  const basketItem = newBasketItem({ productId: contentId('tour-pass'), quantity: 11 });
  await app.send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  navigationService.navigate('APP_SHOP_BASKET_SCENE');
  await buy(app, 'viggo@velora.test', 'saved card');
}

test('for an order that comes by mail, the app shows no codes and does not wait', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await buyElevenTickets(app);
  expect(getScreen().name).toBe('PURCHASE_CONFIRMATION_SCENE');
  await advanceClock(60_000);
  expect(app.requests('GetProfile')).toBe(1);
});

test('the confirmation of ride tickets does not speak of earlier tickets that come by mail', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await buyElevenTickets(app);
  expect(getScreen().params).toMatchObject({ quantity: 11 });

  await purchases['tickets for a ride'].choose(app);
  await buy(app, 'viggo@velora.test', 'saved card');
  expect(getScreen()).toMatchObject({
    name: 'PURCHASE_CONFIRMATION_SCENE',
    params: { quantity: 2 },
  });
});
