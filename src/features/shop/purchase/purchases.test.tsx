import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { getScreen, logInAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { hideErrorModal } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { startOfDay } from '@/core/time/dates';
import { DAY, MINUTE } from '@/core/time/durations';
import { formatTicketDate } from '@/core/time/formatTicketDate';
import { startCreateRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import {
  createEmailRequest,
  startCreateAccountWithMethodRequest,
} from '@/features/account/signUp/signUpActions';
import { mitVeloraSelector, setEmailIsVerified } from '@/features/member/mitVeloraSlice';
import { productsSelector, setShopMenuProducts } from '@/features/park/products/productsSlice';
import {
  modifyMembershipBasketQuantityRequest,
  modifyMembershipQuantityMiniBasketRequestWithDelay,
} from '@/features/seasonCards/basket/membershipShopActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { createBasketItem, newBasketItem } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { addPurchaseLastNameRequest } from '@/features/shop/checkout/buyerActions';
import {
  continuePurchaseFlowRequest,
  startPurchaseFlowRequest,
} from '@/features/shop/checkout/purchaseFlowActions';
import { quickPurchaseRequest, startPaymentRequest } from '@/features/shop/payment/paymentActions';
import { addEntitlementToBasketRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { scenes } from '@/navigation/scenes/scenes';
import { reloadActions } from '@/server/cache/reloadActions';

import { contentId } from '../../../../park-server/content/contentId';
import { priceList, shopMemberships } from '../../../../park-server/shop/catalogue';

import { isTotalCertain, purchaseTotal } from './purchaseBasket';
import {
  buy,
  findSeasonCard,
  openShop,
  purchases,
  reportedSales,
  type PurchaseName,
  type ShopApp,
} from './testPurchases';

holdClock({ doNotFake: ['requestAnimationFrame'] });
hideLogs('error');

const names = Object.keys(purchases) as PurchaseName[];

const checkout = [
  'ValidateBasketExpiredProducts',
  'PostDeliveryInformationApp',
  'StartPaymentApp',
  'QuickPurchaseAndPlaceOrderApp',
  'WebShop/AppShopCheckout/PlaceOrderApp',
  'GetBasketPlaceOrderStatus',
];

test.each(names.flatMap((name) => [[name, 'saved card'] as const, [name, 'new card'] as const]))(
  'a buyer of %s by %s, whose login expires at every step, logs in again and pays once',
  async (name, paysWith) => {
    const app = await openShop();
    const { buyer, choose } = purchases[name];
    await app.logIn(buyer);
    // Above the account, the app asks for the login also without the checkout.
    if (paysWith === 'new card') navigationService.navigate('MIT_VELORA_SCENE');
    await choose(app);
    await advanceClock(1000);
    for (const path of checkout) app.park.moods.add({ path, status: 403, times: 2 });
    const email = `${buyer}@velora.test`;
    const { sheetSays, charges, buyers } = await buy(app, email, paysWith);
    expect(sheetSays).toBeGreaterThan(0);
    expect([charges, buyers]).toEqual([[sheetSays], [email]]);
  },
);

/** Adds more of the product that is in the basket. */
const changes: Partial<Record<PurchaseName, (app: ShopApp) => Promise<unknown>>> = {
  tickets({ send, store }) {
    const [line] = basketSelectors.orderLines(store.getState());
    const basketItem = { ...createBasketItem(line!), quantity: 3 };
    return send(addToBasketActionQueueRequest({ type: 'changequantity', basketItem }));
  },
  'a better tour pass': ({ send }) =>
    send(addEntitlementToBasketRequest('300700003113000018', contentId('tour-pass-plus-shortcut'))),
  'a season card': ({ send, store }) =>
    send(modifyMembershipBasketQuantityRequest(findSeasonCard(store.getState()), 3)),
};

test.each(Object.entries(changes) as [PurchaseName, (app: ShopApp) => Promise<unknown>][])(
  'after a lost change of %s the buyer cannot pay until the price is known',
  async (name, change) => {
    const app = await openShop();
    const { store, park, send } = app;
    const { buyer, choose } = purchases[name];
    await app.logIn(buyer);
    await choose(app);
    await advanceClock(1000);
    const known = purchaseTotal(store.getState());
    park.moods.add({ path: '*', drop: true });
    park.moods.add({ path: 'Basket', lose: true, times: 1 });
    await change(app);
    await advanceClock(20_000);
    expect(screen.queryByText(danishTexts.BasketUncertainText)).not.toBeNull();
    expect(isTotalCertain(store.getState())).toBe(false);
    // Found by its text, since a search by role takes half a minute with so many screens.
    const accept = screen.getAllByText(/gå til betaling/i).at(-1)!;
    expect(accept.closest('button')!.disabled).toBe(true);

    park.moods.clear();
    await send(hideErrorModal());
    fireEvent.click(screen.getByText(/tjek kurven/i));
    await advanceClock(1000);
    expect(screen.queryByText(danishTexts.BasketUncertainText)).toBeNull();
    const { sheetSays, charges } = await buy(app, `${buyer}@velora.test`, 'saved card');
    expect(sheetSays).toBeGreaterThan(known);
    expect(charges).toEqual([sheetSays]);
    expect(reportedSales().at(-1)).toBe(sheetSays);
  },
);

test('a buyer who creates an account during the purchase and goes back finds the tickets in it', async () => {
  const app = await openShop({ moods: [{ path: 'arrival', delay: MINUTE }] });
  const { send, store, park } = app;
  await purchases.tickets.choose(app);
  await send(startPurchaseFlowRequest());
  await advanceClock(1000);
  await send(startCreateRequest('PURCHASE'));
  await advanceClock(500);
  await send(startCreateAccountWithMethodRequest('email'));
  await advanceClock(500);
  const Email = 'ny@velora.test';
  await send(createEmailRequest({ FirstName: 'Ny', LastName: 'Bo', Email, Password: 'lanterne1' }));
  await advanceClock(1000);
  expect(getScreen().name).toBe('PURCHASE_FIRST_NAME_SCENE');
  const requests = jest.spyOn(globalThis, 'fetch');
  const typeName = () => {
    const field = screen.getByLabelText('Fornavn');
    fireEvent.change(field, { target: { value: 'Ny' } });
    return field;
  };
  fireEvent.click(typeName());
  // On a phone, the field loses the focus while the buyer swipes back.
  fireEvent.blur(typeName());
  await advanceClock(500);
  navigationService.goBack();
  await advanceClock(500);
  expect(getScreen().name).toBe('APP_SHOP_BASKET_SCENE');
  await send(startPurchaseFlowRequest());
  await advanceClock(1000);
  fireEvent.keyDown(typeName(), { key: 'Enter' });
  // The second answer must not pass the next question.
  fireEvent.click(screen.getByText(danishTexts.GoOn.toUpperCase()));
  await advanceClock(500);
  expect(getScreen().name).toBe('PURCHASE_LAST_NAME_SCENE');
  await send(addPurchaseLastNameRequest({ LastName: 'Bo' }));
  const { sheetSays, charges, buyers } = await buy(app, Email, 'new card');
  expect([charges, buyers]).toEqual([[sheetSays], [Email]]);
  const token = mitVeloraSelector.tempLoginToken(store.getState());
  const withoutBuyer = requests.mock.calls.filter(
    ([url, init]) =>
      /AppShopCheckout/.test(String(url)) &&
      (init?.headers as Record<string, string>)['TempToken'] !== token,
  );
  expect(withoutBuyer).toEqual([]);
  park.accounts.confirmSignUp(Email);
  await app.logIn('ny');
  const tickets = () => mitVeloraSelector.tickets(store.getState());
  expect(tickets()).toHaveLength(0);
  await advanceClock(2 * MINUTE);
  expect(tickets()).toHaveLength(1);
});

test.each<[PurchaseName, ReturnType<typeof startPaymentRequest | typeof quickPurchaseRequest>]>([
  ['tickets', startPaymentRequest('CreditCard')],
  ['a better season card', quickPurchaseRequest(() => {}, contentId('payment-card-of-signe'))],
])('a lost phone cannot pay for %s once its owner has a new password', async (name, pay) => {
  const app = await openShop();
  const { buyer, choose } = purchases[name];
  await app.logIn(buyer);
  await choose(app);
  await buy(app, '', 'nothing yet');
  const { accounts } = app.park;
  accounts.endLogins(accounts.find(`${buyer}@velora.test`)!);
  await app.send(pay);
  await advanceClock(3000);
  expect(app.alert()).toBe(danishTexts.PurchaseLoginAgainText);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
});

test('a guest who taps twice below the summary is asked to log in', async () => {
  const app = await openShop();
  await purchases['a season card'].choose(app);
  await advanceClock(2000);
  app.store.dispatch(continuePurchaseFlowRequest());
  app.store.dispatch(continuePurchaseFlowRequest());
  await advanceClock(1000);
  expect(getScreen().name).toBe('INTRO_ASK_MIT_VELORA_SCENE');
});

test('a member pays the member’s price, also if the server fails to give it at the login', async () => {
  const app = await openShop();
  await purchases.tickets.choose(app);
  app.park.moods.add({ path: 'TryApplyMembershipDiscount', status: 500, times: 2 });
  await app.logIn('viggo');
  await advanceClock(3000);
  navigationService.navigate('APP_SHOP_BASKET_SCENE');
  await buy(app, 'viggo@velora.test', 'saved card');
  expect(app.alert()).toMatch('224');
  await app.press();
  expect((await buy(app, 'viggo@velora.test', 'saved card')).charges).toEqual([224]);
});

test('a guest with tickets in the basket who logs in to buy one ride pays for the ride', async () => {
  const app = await openShop({ moods: [{ path: '*', delay: 250 }] });
  const { store, park } = app;
  // It is moved to the account first, so the member's discount comes after the ride's basket.
  const card = {
    visualId: '400700007112',
    token: 'card-1',
    isCardRead: false,
    isMitVelora: false,
    isDeleted: false,
  };
  persistentStorage.registeredPasses.set([card]);
  await purchases.tickets.choose(app);
  await advanceClock(2000);
  await app.send(logInAs('viggo'));
  while (!mitVeloraSelector.isLoggedIn(store.getState())) await advanceClock(50);
  await purchases['tickets for a ride'].choose(app);
  const { sheetSays, charges } = await buy(app, 'viggo@velora.test', 'saved card');
  expect([sheetSays, charges]).toEqual([60, [60]]);
  expect(park.orders.all()[0]?.basket.lines).toHaveLength(1);

  // The other tickets are still in the shop, and can be bought.
  navigationService.navigate('APP_SHOP_BASKET_SCENE');
  const next = await buy(app, 'viggo@velora.test', 'saved card');
  expect(next.charges).toEqual([60, next.sheetSays]);
  expect(park.orders.all()[1]?.basket.lines).toMatchObject([{ product: { name: 'tour-pass' } }]);
});

test.each<[PurchaseName, string]>([
  ['tickets', 'APP_SHOP_BASKET_SCENE'],
  ['a season card', 'PURCHASE_SUMMARY_SCENE'],
])('after a look at the payment of a ride, the shop still sells %s', async (name, basketScene) => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases[name].choose(app);
  navigationService.goBack();
  await purchases['tickets for a ride'].choose(app);
  await advanceClock(2000);
  expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
  navigationService.goBack();
  await app.send(appLinkRequest(scenes.getShopProductsScene()));
  await advanceClock(1000);
  fireEvent.click(screen.getByLabelText(/^Til kurven: 1,/));
  await advanceClock(2000);
  expect(getScreen().name).toBe(basketScene);
  if (name === 'a season card') {
    fireEvent.click(screen.getByText('Ret', { exact: false, selector: 'button *' }));
    fireEvent.click(screen.getByLabelText(/^\+/));
    await advanceClock(2000);
    expect(getScreen().name).toBe(basketScene);
  }
  const { sheetSays, charges } = await buy(app, 'viggo@velora.test', 'saved card');
  expect(charges).toEqual([sheetSays]);
});

test('a buyer of a season card who follows a link to a ride can go back and buy the card', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases['a season card'].choose(app);
  await app.send(appLinkRequest(scenes.getRideBuyTicketScene(contentId('moon-carousel'))));
  await purchases['tickets for a ride'].choose(app);
  await advanceClock(2000);
  expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
  navigationService.goBack();
  await advanceClock(1000);
  navigationService.goBack();
  await advanceClock(1000);
  await buy(app, 'viggo@velora.test', 'saved card');
  expect(app.park.orders.all()).toMatchObject([
    { basket: { lines: [{ product: { name: 'season-card-plain' } }] } },
  ]);
});

test('who follows a link to a ride while the payment of tickets is open can go back to both', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases.tickets.choose(app);
  await buy(app, 'viggo@velora.test', 'nothing yet');
  for (const ride of ['star-wheel', 'moon-carousel']) {
    await app.send(appLinkRequest(scenes.getRideBuyTicketScene(contentId(ride))));
    await advanceClock(1000);
    const terms = screen.getAllByRole('checkbox').at(-1)!;
    expect(terms.getAttribute('aria-checked')).toBe('false');
    fireEvent.click(terms);
  }
  fireEvent.click(screen.getByText('KØB', { selector: 'button *' }));
  await advanceClock(2000);
  const below = ['APP_SHOP_PAYING_SCENE', 'RIDE_BUY_TICKET_SCENE', 'APP_SHOP_BASKET_SCENE'];
  for (const name of below) {
    expect(getScreen().name).toBe(name);
    navigationService.goBack();
    await advanceClock(500);
  }
});

test.each<[PurchaseName, string]>([
  ['tickets', danishTexts.BasketGoneText],
  ['tickets for a ride', danishTexts.BasketGoneText],
  ['a season card', 'Kurven findes ikke'],
])('a buyer of %s whose basket the server has lost can choose again', async (name, says) => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases[name].choose(app);
  await buy(app, 'viggo@velora.test', 'nothing yet');
  for (const path of ['QuickPurchase', 'getbasketbyid', 'DeliveryInformationApp']) {
    app.park.moods.add({ path, refuse: 'Kurven findes ikke' });
  }
  for (let tries = 0; tries < 2; tries += 1) {
    expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
    await app.send(quickPurchaseRequest(() => {}, contentId('payment-card-of-viggo')));
    await advanceClock(3000);
  }
  expect([app.alert(), purchaseTotal(app.store.getState())]).toEqual([says, 0]);
  expect(getScreen().name).not.toBe('APP_SHOP_PAYING_SCENE');
});

test('free tickets can be ordered', async () => {
  const app = await openShop();
  const { park } = app;
  park.baskets.newPrices.set('tour-pass', 0);
  await app.logIn('viggo');
  await purchases.tickets.choose(app);
  navigationService.goBack();
  await app.send(appLinkRequest(scenes.getShopProductsScene()));
  await advanceClock(1000);
  fireEvent.click(screen.getByLabelText('Til kurven: 1, 0 kr.'));
  await advanceClock(1000);
  await buy(app, 'viggo@velora.test', 'saved card');
  expect(park.orders.all()[0]?.basket.lines).toMatchObject([{ product: { name: 'tour-pass' } }]);
});

test.each([
  [
    'no longer has',
    ({ park }: ShopApp) => {
      park.moods.add({ path: 'getbasketbyid', refuse: 'Kurven findes ikke' });
    },
  ],
  [
    'has taken out of the basket',
    ({ park }: ShopApp) => {
      for (const basket of park.baskets.all()) basket.lines = [];
    },
  ],
])('free tickets that the server %s overnight are not ordered', async (_, change) => {
  const app = await openShop();
  app.park.baskets.newPrices.set('tour-pass', 0);
  await app.logIn('viggo');
  await purchases.tickets.choose(app);
  change(app);
  jest.setSystemTime(Date.now() + DAY);
  await app.send(startPurchaseFlowRequest());
  await advanceClock(2000);
  expect([app.alert(), getScreen().name]).toEqual([
    danishTexts.BasketGoneText,
    'APP_SHOP_BASKET_SCENE',
  ]);
});

/** The park no longer sells the season card of `purchases`, and the app learns of it. */
async function withdrawSeasonCard({ park, send }: ShopApp) {
  const others = shopMemberships({ language: 'da', now: Date.now() }).filter(
    ({ Id }) => Id !== contentId('season-card-plain'),
  );
  park.lists.replace('shopMenuMemberships', others);
  await send(reloadActions.reloadShop(false));
  await advanceClock(3000);
}

test('a season card that the park withdraws during its payment is still delivered', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases['a season card'].choose(app);
  app.park.moods.add({ path: 'PlaceOrderApp', refuse: 'Ingen betaling endnu' });
  await buy(app, 'viggo@velora.test', 'new card', () => withdrawSeasonCard(app));
  for (let screens = 0; screens < 2; screens += 1) {
    navigationService.goBack();
    await advanceClock(500);
  }
  await app.send(startPurchaseFlowRequest('MEMBERSHIP'));
  await advanceClock(5000);
  expect(app.park.orders.findPayment('payment-1')).toMatchObject({
    charged: 39,
    basket: { lines: [{ product: { name: 'season-card-plain' }, quantity: 1 }] },
  });
});

test.each(['alone', 'with another one'])(
  'a season card that the park withdraws is not paid %s',
  async (how) => {
    const app = await openShop();
    const { send, store, park } = app;
    await app.logIn('viggo');
    await purchases['a season card'].choose(app);
    await buy(app, 'viggo@velora.test', 'nothing yet');
    await withdrawSeasonCard(app);
    if (how === 'with another one') {
      const gold = productsSelector.membershipProducts(store.getState()).at(-1)!;
      await send(modifyMembershipBasketQuantityRequest(gold, 1));
      await advanceClock(3000);
    }
    const { sheetSays, charges } = await buy(app, 'viggo@velora.test', 'saved card');
    if (how === 'alone') {
      expect([charges, app.alert()]).toEqual([[], danishTexts.BasketGoneText]);
      return;
    }
    expect(charges).toEqual([sheetSays]);
    expect(park.orders.all()[0]?.basket.lines).toMatchObject([
      { product: { name: 'season-card-gold' }, quantity: 1 },
    ]);
  },
);

test('a guest who gives up a checkout at its login, and logs in to buy a ride, pays for the ride', async () => {
  const app = await openShop();
  const { send, store } = app;
  await purchases.tickets.choose(app);
  await send(startPurchaseFlowRequest());
  await advanceClock(1000);
  await send(startLoginRequest('PURCHASE'));
  await advanceClock(500);
  // The guest also tapped the link in the welcome mail of an account from another phone.
  await send(setEmailIsVerified(true));
  await send(appLinkRequest(scenes.getRideBuyTicketScene(contentId('moon-carousel'))));
  await advanceClock(500);
  fireEvent.click(screen.getAllByRole('checkbox').at(-1)!);
  fireEvent.click(screen.getByText('KØB', { selector: 'button *' }));
  await advanceClock(500);
  app.park.moods.add({ path: '*', delay: 300 });
  await send(logInAs('viggo'));
  await advanceClock(5000);
  expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
  expect(purchaseTotal(store.getState())).toBe(30);
  // The purchase of the tickets has not continued.
  expect(app.requests('PostDeliveryInformationApp')).toBe(0);
  navigationService.goBack();
  await advanceClock(500);
  expect(getScreen().name).toBe('RIDE_BUY_TICKET_SCENE');
});

test('a member who buys a ride above the account after the login has expired logs in and goes on', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  navigationService.navigate('EDIT_PROFILE_SCENE');
  await advanceClock(1000);
  await app.send(appLinkRequest(scenes.getRideBuyTicketScene(contentId('moon-carousel'))));
  await advanceClock(1000);
  fireEvent.click(screen.getAllByRole('checkbox').at(-1)!);
  app.park.moods.add({ path: 'CreateRideTicketBasket', status: 403, times: 2 });
  fireEvent.click(screen.getByText('KØB', { selector: 'button *' }));
  await advanceClock(2000);
  expect([getScreen().name, app.alert()]).toEqual([
    'LOGIN_METHOD_SCENE',
    danishTexts.PurchaseLoginAgainText,
  ]);
  await app.send(logInAs('viggo'));
  await advanceClock(5000);
  for (const name of ['APP_SHOP_PAYING_SCENE', 'RIDE_BUY_TICKET_SCENE', 'EDIT_PROFILE_SCENE']) {
    expect(getScreen().name).toBe(name);
    navigationService.goBack();
    await advanceClock(500);
  }
});

test('who creates a new account after the login has expired above the account buys with it', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  navigationService.navigate('MIT_VELORA_SCENE');
  await purchases.tickets.choose(app);
  app.park.accounts.endLogins(app.park.accounts.find('viggo@velora.test')!);
  await app.send(startPurchaseFlowRequest());
  await advanceClock(1000);
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await app.send(startCreateRequest('PURCHASE'));
  await app.send(startCreateAccountWithMethodRequest('email'));
  const Email = 'ny@velora.test';
  await app.send(
    createEmailRequest({ FirstName: 'Ny', LastName: 'Bo', Email, Password: 'lanterne1' }),
  );
  await advanceClock(1000);
  expect(getScreen().name).toBe('PURCHASE_FIRST_NAME_SCENE');
});

test('a payment sheet that stayed open overnight does not sell a ticket for yesterday', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  const today = newBasketItem({
    productId: contentId('day-adult'),
    quantity: 1,
    selectedDate: startOfDay(Date.now()).getTime(),
  });
  await app.send(addToBasketActionQueueRequest({ type: 'add', basketItem: today }));
  await advanceClock(500);
  await app.send(startPurchaseFlowRequest());
  await advanceClock(3000);
  expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
  jest.setSystemTime(Date.now() + DAY);
  const { charges } = await buy(app, 'viggo@velora.test', 'saved card');
  expect([charges, getScreen().name]).toEqual([[], 'APP_SHOP_EXPIRED_ORDERLINE_SCENE']);
  // The park has stopped selling this kind of ticket.
  await app.send(setShopMenuProducts([]));
  expect(screen.queryByText(formatTicketDate(today.selectedDate!))).not.toBeNull();
});

test.each(names.flatMap((name) => [[name, 'overnight'] as const, [name, 'new prices'] as const]))(
  'a payment sheet for %s that stayed open (%s) shows a new price before it is paid',
  async (name, meanwhile) => {
    const app = await openShop();
    const { park } = app;
    const { buyer, choose } = purchases[name];
    const email = `${buyer}@velora.test`;
    await app.logIn(buyer);
    await choose(app);
    await buy(app, email, 'nothing yet');
    const old = purchaseTotal(app.store.getState());
    for (const { lines } of park.baskets.all()) {
      for (const { product } of lines) park.baskets.newPrices.set(product.name, 1234);
    }
    if (meanwhile === 'overnight') jest.setSystemTime(Date.now() + DAY);
    else {
      park.lists.replace('shopPrices', priceList(park.baskets.newPrices));
      park.lists.replace('membershipUpgradeOptions', []);
      await app.send(reloadActions.reloadData(false));
      await advanceClock(3000);
    }
    const { charges } = await buy(app, email, 'saved card');
    expect(charges).toEqual([]);
    const [, current, before] = /(\d+) kr\. og ikke (\d+) kr\./.exec(app.alert() ?? '') ?? [];
    expect(Number(before)).toBe(old);
    await app.press();
    if (name === 'tickets for a ride') await choose(app);
    const next = await buy(app, email, 'saved card');
    expect(next.charges).toEqual([Number(current)]);
    expect(next.charges).not.toEqual([old]);
  },
);

test('a buyer of a season card who is offline when the old total is checked reads it on the summary', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  await purchases['a season card'].choose(app);
  await buy(app, 'viggo@velora.test', 'nothing yet');
  jest.setSystemTime(Date.now() + DAY);
  app.park.moods.add({ path: '*', drop: true });
  await app.send(quickPurchaseRequest(() => {}, contentId('payment-card-of-viggo')));
  await advanceClock(15_000);
  expect(app.alert()).toBe(danishTexts.GeneralNoInternetDescription);
  await app.press();
  expect(getScreen().name).toBe('PURCHASE_SUMMARY_SCENE');
  app.park.moods.clear();
  fireEvent.click(screen.getAllByText(/tjek kurven/i).at(-1)!);
  await advanceClock(2000);
  const { sheetSays, charges } = await buy(app, 'viggo@velora.test', 'saved card');
  expect([sheetSays, charges]).toEqual([39, [39]]);
});

test('who adds a season card and goes to the payment at once is not told that prices have changed', async () => {
  const app = await openShop();
  const { send, store, park } = app;
  await app.logIn('viggo');
  await purchases['a season card'].choose(app);
  navigationService.goBack();
  await advanceClock(30 * MINUTE);
  const card = findSeasonCard(store.getState());
  await send(modifyMembershipQuantityMiniBasketRequestWithDelay(card, 2));
  await send(startPurchaseFlowRequest('MEMBERSHIP'));
  await advanceClock(3000);
  expect([app.alert(), getScreen().name]).toEqual([undefined, 'PURCHASE_SUMMARY_SCENE']);
  const { sheetSays } = await buy(app, 'viggo@velora.test', 'saved card');
  expect(park.orders.charges()).toEqual([sheetSays]);
  expect(park.orders.all()[0]?.basket.lines).toMatchObject([{ quantity: 2 }]);
});

test('a new season card is in the account although the first request for it was lost', async () => {
  const app = await openShop();
  await app.logIn('viggo');
  const cards = () => mitVeloraSelector.passes(app.store.getState())?.length ?? 0;
  const before = cards();
  await purchases['a season card'].choose(app);
  app.park.moods.add({ path: 'GetProfile', drop: true, times: 1 });
  await buy(app, 'viggo@velora.test', 'new card');
  await advanceClock(5000);
  expect(cards()).toBe(before + 1);
});
