import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { hideErrorModal } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { startCreateRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { loginEmailRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import {
  createEmailRequest,
  startCreateAccountWithMethodRequest,
} from '@/features/account/signUp/signUpActions';
import { handleRidePhotosBuildBasketRequest } from '@/features/dormant/ridePhotoDetail/buyRidePhotoActions';
import {
  initMembershipShopRequest,
  modifyMembershipBasketQuantityRequest,
} from '@/features/membership/shop/membershipShopActions';
import {
  addToUpgradeBasketAction,
  startUpgradePayment,
} from '@/features/membership/upgrade/upgradeActions';
import { createRideTicketBasketForCheckout } from '@/features/passes/rideTickets/rideTicketActions';
import { addEntitlementToBasketRequest } from '@/features/ridephotos/tourpassUpgrade/tourpassUpgradeActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { createBasketItem, newBasketItem } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { addPurchaseLastNameRequest } from '@/features/shop/checkout/buyerActions';
import { quickPurchaseRequest, startPaymentRequest } from '@/features/shop/payment/paymentActions';
import { productsSelector } from '@/features/shop/products/productsSlice';
import { payOnPage } from '@/features/shop/testShop';
import { navigationService } from '@/navigation/navigationService';
import { recordedCalls } from '@/platform/recordedCalls';

import { passesOf } from '../../../../park-server/accounts/changePass';
import { contentId } from '../../../../park-server/content/contentId';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { isTotalCertain, purchaseTotal } from './purchaseBasket';
import { continuePurchaseFlowRequest, startPurchaseFlowRequest } from './purchaseFlowActions';
import { purchaseSelectors } from './purchaseSlice';

type App = Awaited<ReturnType<typeof openNavigation>>;

// The first test compiles all screens.
jest.setTimeout(60_000);

holdClock({ doNotFake: ['requestAnimationFrame'] });
hideLogs('error');

async function openShop() {
  const app = await openNavigation({ labels: danishLabels });
  persistentStorage.purchasePermissionShown.set(true);
  await app.loadData();
  return app;
}

async function putInBasket({ send }: App, product: string) {
  const basketItem = newBasketItem({ productId: contentId(product), quantity: 1 });
  await send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  await advanceClock(500);
}

/** Each purchase up to its summary. All buyers have a saved card. */
const purchases = {
  tickets: {
    buyer: 'viggo',
    async choose(app: App) {
      await putInBasket(app, 'tour-pass');
      navigationService.navigate('APP_SHOP_BASKET_SCENE');
    },
  },
  'a better tour pass': {
    buyer: 'viggo',
    async choose({ send }: App) {
      await send(
        addEntitlementToBasketRequest('300700003113000018', contentId('tour-pass-plus-photos')),
      );
      navigationService.navigate('APP_SHOP_BASKET_SCENE');
    },
  },
  'tickets for a ride': {
    buyer: 'viggo',
    async choose({ send }: App) {
      await send(createRideTicketBasketForCheckout(contentId('ticket-moon-carousel'), 2));
    },
  },
  'a ride photo': {
    buyer: 'signe',
    async choose({ send }: App) {
      await send(handleRidePhotosBuildBasketRequest('SVING-1'));
    },
  },
  'a season card': {
    buyer: 'viggo',
    async choose({ send, store }: App) {
      await send(initMembershipShopRequest());
      await advanceClock(1000);
      const [card] = productsSelector.membershipProducts(store.getState());
      await send(modifyMembershipBasketQuantityRequest(card!, 1));
      await advanceClock(3000);
      await send(startPurchaseFlowRequest('MEMBERSHIP'));
    },
  },
  'a better season card': {
    buyer: 'signe',
    async choose({ send, park }: App) {
      const silver = passesOf(park.accounts.find('signe@velora.test')!).find(
        ({ Kind }) => Kind === 'SC',
      );
      const product = contentId('product-upgrade-silver-to-gold');
      await send(addToUpgradeBasketAction(silver!.VisualId, product));
    },
  },
} satisfies Record<string, { buyer: string; choose: (app: App) => Promise<void> }>;

type PurchaseName = keyof typeof purchases;

/** Uses each screen as a buyer would, until the purchase has ended. */
async function buy(app: App, email: string, paysWith: 'saved card' | 'new card') {
  const { send, store, park } = app;
  let sheetSays = 0;
  const steps: Partial<Record<string, () => Promise<unknown>>> = {
    INTRO_ASK_MIT_VELORA_SCENE: () => send(startLoginRequest('PURCHASE')),
    LOGIN_METHOD_SCENE: () => send(loginEmailRequest({ Email: email, Password: 'lanterne1' })),
    APP_SHOP_BASKET_SCENE: () => send(startPurchaseFlowRequest()),
    PURCHASE_SUMMARY_SCENE: () => send(continuePurchaseFlowRequest()),
    PASS_UPGRADE_BASKET_SCENE: () => send(startUpgradePayment()),
    APP_SHOP_PAYING_SCENE() {
      sheetSays = purchaseTotal(store.getState());
      const [card] = purchaseSelectors.creditCards(store.getState());
      return paysWith === 'new card'
        ? send(startPaymentRequest('CreditCard'))
        : send(quickPurchaseRequest(() => {}, card!.id));
    },
  };
  for (let taps = 0; taps < 20; taps += 1) {
    await advanceClock(3000);
    // The busy overlay blocks all taps.
    if (spinnerSelector.spinners(store.getState()).length > 0) continue;
    if (purchaseSelectors.paymentUrl(store.getState())) await send(await payOnPage(app));
    else {
      const step = steps[getScreen().name];
      if (!step) break;
      await step();
    }
  }
  return {
    sheetSays,
    charges: park.orders.charges(),
    buyers: park.orders.all().map(({ buyer }) => buyer?.profile.PrimaryContact?.Email),
  };
}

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
    await choose(app);
    await advanceClock(1000);
    for (const path of checkout) app.park.moods.add({ path, status: 403, times: 1 });
    const email = `${buyer}@velora.test`;
    const { sheetSays, charges, buyers } = await buy(app, email, paysWith);
    expect(sheetSays).toBeGreaterThan(0);
    expect([charges, buyers]).toEqual([[sheetSays], [email]]);
  },
);

/** The amounts that were reported to analytics. */
const reportedSales = () =>
  recordedCalls.flatMap(({ name, args }) => {
    const [event, values] = args as [string, { value?: number }];
    return name === 'firebase.logEvent' && event === 'purchase' ? values.value : [];
  });

/** Adds more of the product that is in the basket. */
const changes: Partial<Record<PurchaseName, (app: App) => Promise<unknown>>> = {
  tickets({ send, store }) {
    const [line] = basketSelectors.orderLines(store.getState());
    const basketItem = { ...createBasketItem(line!), quantity: 3 };
    return send(addToBasketActionQueueRequest({ type: 'changequantity', basketItem }));
  },
  'a better tour pass': ({ send }) =>
    send(addEntitlementToBasketRequest('300700003113000018', contentId('tour-pass-plus-shortcut'))),
  'a season card'({ send, store }) {
    const [card] = productsSelector.membershipProducts(store.getState());
    return send(modifyMembershipBasketQuantityRequest(card!, 3));
  },
};

test.each(Object.entries(changes) as [PurchaseName, (app: App) => Promise<unknown>][])(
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
  const app = await openShop();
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
  // On a phone, the field loses the focus while the buyer swipes back.
  fireEvent.blur(typeName());
  await advanceClock(500);
  navigationService.goBack();
  await advanceClock(500);
  expect(getScreen().name).toBe('APP_SHOP_BASKET_SCENE');
  await send(startPurchaseFlowRequest());
  await advanceClock(1000);
  fireEvent.keyDown(typeName(), { key: 'Enter' });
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
  expect(park.accounts.confirmSignUp(Email)?.profile.PrimaryContact?.Tickets).toHaveLength(1);
});
