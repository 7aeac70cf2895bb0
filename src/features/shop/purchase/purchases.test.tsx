import { getScreen, openNavigation } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { startCreateRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { loginEmailRequest } from '@/features/account/login/loginActions';
import {
  mitVeloraSelector,
  setIsLoggedIn,
  setLoginToken,
  setProfile,
} from '@/features/account/mitVeloraSlice';
import { assembleProfile } from '@/features/account/profile/assembleProfile';
import { createEmailRequest } from '@/features/account/signUp/signUpActions';
import {
  initMembershipShopRequest,
  modifyMembershipBasketQuantityRequest,
} from '@/features/membership/shop/membershipShopActions';
import {
  addToUpgradeBasketAction,
  startUpgradePayment,
} from '@/features/membership/upgrade/upgradeActions';
import { createRideTicketBasketForCheckout } from '@/features/passes/rideTickets/rideTicketActions';
import { handleRidePhotosBuildBasketRequest } from '@/features/ridephotos/ridePhotoActions';
import { addEntitlementToBasketRequest } from '@/features/ridephotos/tourpassUpgrade/tourpassUpgradeActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { createBasketItem, newBasketItem } from '@/features/shop/basket/basketItem';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { placeOrderRequest, quickPurchaseRequest, startPaymentRequest } from '@/features/shop/payment/paymentActions';
import { productsSelector } from '@/features/shop/products/productsSlice';
import { navigationService } from '@/navigation/navigationService';
import { dataSaga } from '@/server/cache/dataSaga';

import { passesOf } from '../../../../park-server/accounts/changePass';
import { contentId } from '../../../../park-server/content/contentId';
import type { Mood } from '../../../../park-server/moods';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { isTotalCertain, purchaseTotal } from './purchaseBasket';
import { continuePurchaseFlowRequest, startPurchaseFlowRequest } from './purchaseFlowActions';
import { purchaseSelectors } from './purchaseSlice';

type App = Awaited<ReturnType<typeof openNavigation>>;

const wait = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

// The first screen of each kind is compiled here.
jest.setTimeout(60_000);

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['requestAnimationFrame'] });
  for (const name of ['log', 'error', 'warn'] as const) jest.spyOn(console, name).mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

async function openShop() {
  const app = await openNavigation({ labels: danishLabels });
  persistentStorage.purchasePermissionShown.set(true);
  const loading = app.run(dataSaga, { refresh: true });
  await wait(1000);
  await loading;
  return app;
}

async function logIn({ park, send }: App, name: string) {
  const member = park.accounts.find(`${name}@velora.test`)!;
  await send(setLoginToken(park.accounts.logIn(member).LoginToken ?? null));
  await send(setIsLoggedIn(true));
  await send(setProfile(assembleProfile(member.profile)));
}

async function putInBasket({ send }: App, product: string) {
  const basketItem = newBasketItem({ productId: contentId(product), quantity: 1 });
  await send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  await wait(500);
}

/** Up to the screen that shows what is bought. Each buyer has a saved card. */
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
      await wait(1000);
      const [card] = productsSelector.membershipProducts(store.getState());
      await send(modifyMembershipBasketQuantityRequest(card!, 1));
      await wait(3000);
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

/** The bank takes the money, and its page leads back into the app. */
async function payOnPage({ send, store, park }: App) {
  const url = purchaseSelectors.paymentUrl(store.getState());
  if (!url) return;
  const transactionId = new URL(url).searchParams.get('id')!;
  await park.handle({
    method: 'GET',
    url: `/pages/app/purchaseRedirect?transactionId=${transactionId}`,
  });
  await send(placeOrderRequest({ transactionId, status: 'ok', error: '', externalId: '' }));
}

/** Does what each screen asks for, as a buyer would, until nothing is left to do. */
async function buy(app: App, buyer: string, paysWith: 'saved card' | 'new card') {
  const { send, store, park } = app;
  const screens: string[] = [];
  let sheetSays = 0;
  const steps: Partial<Record<string, () => Promise<unknown>>> = {
    async INTRO_ASK_MIT_VELORA_SCENE() {
      await send(startLoginRequest('PURCHASE'));
      await wait(500);
      await send(loginEmailRequest({ Email: `${buyer}@velora.test`, Password: 'lanterne1' }));
    },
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
  for (let taps = 0; taps < 12; taps += 1) {
    await wait(3000);
    if (purchaseSelectors.paymentUrl(store.getState())) await payOnPage(app);
    else {
      const { name } = getScreen();
      screens.push(name);
      const step = steps[name];
      if (!step) break;
      await step();
    }
  }
  return { screens, sheetSays, charges: park.orders.charges(), orders: park.orders.all().length };
}

const calls = [
  'ValidateBasketExpiredProducts',
  'PostDeliveryInformationApp',
  'StartPaymentApp',
  'QuickPurchaseAndPlaceOrderApp',
  'PlaceOrderApp',
  'GetBasketPlaceOrderStatus',
];

describe.each(Object.keys(purchases) as PurchaseName[])('%s', (name) => {
  const { buyer, choose } = purchases[name];
  test.each(calls)('login expires at %s', async (path) => {
    for (const paysWith of ['saved card', 'new card'] as const) {
      const app = await openShop();
      await logIn(app, buyer);
      await choose(app);
      await wait(1000);
      app.park.moods.add({ path, status: 403, times: 1 });
      const result = await buy(app, buyer, paysWith);
      process.stdout.write(`${name} ${path} ${paysWith} ${JSON.stringify(result)}\n`);
    }
  });
});
