import type { TestAppOptions } from '@/app/testApp';
import { advanceClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { loginEmailRequest } from '@/features/account/login/loginActions';
import { handleRidePhotosBuildBasketRequest } from '@/features/dormant/ridePhotoDetail/buyRidePhotoActions';
import { updateProfileFromServer } from '@/features/member/profile/updateProfileFromServer';
import { productsSelector } from '@/features/park/products/productsSlice';
import {
  initMembershipShopRequest,
  modifyMembershipBasketQuantityRequest,
} from '@/features/seasonCards/basket/membershipShopActions';
import {
  addToUpgradeBasketAction,
  startUpgradePayment,
} from '@/features/seasonCards/upgrade/upgradeActions';
import { addToBasketActionQueueRequest } from '@/features/shop/basket/basketActions';
import { newBasketItem } from '@/features/shop/basket/basketItem';
import {
  continuePurchaseFlowRequest,
  startPurchaseFlowRequest,
} from '@/features/shop/checkout/purchaseFlowActions';
import type { placeOrderRequest } from '@/features/shop/openPayments/openPaymentActions';
import { quickPurchaseRequest, startPaymentRequest } from '@/features/shop/payment/paymentActions';
import { createRideTicketBasketForCheckout } from '@/features/shop/singleRide/rideBasketActions';
import { payOnPage } from '@/features/shop/testShop';
import { addEntitlementToBasketRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';
import { navigationService } from '@/navigation/navigationService';
import { recordedCalls } from '@/platform/recordedCalls';

import { passesOf } from '../../../../park-server/accounts/changePass';
import { contentId } from '../../../../park-server/content/contentId';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { purchaseTotal } from './purchaseBasket';
import { purchaseSelectors } from './purchaseSlice';

export type ShopApp = Awaited<ReturnType<typeof openNavigation>>;

/** The whole app with the park's data. Needs `holdClock({ doNotFake: ['requestAnimationFrame'] })`. */
export async function openShop(park?: TestAppOptions['park']) {
  const app = await openNavigation({ labels: danishLabels, park });
  persistentStorage.purchasePermissionShown.set(true);
  await app.loadData();
  return app;
}

/** The account of this member, who is logged in, has no address, as after a sign-up with Facebook. */
export async function loseAddress({ park, run }: ShopApp, name: string) {
  const { profile } = park.accounts.find(`${name}@velora.test`)!;
  profile.PrimaryContact!.Email = '';
  park.moods.add({ path: 'PostDelivery', data: { CreditCards: [] } });
  await run(updateProfileFromServer);
}

async function putInBasket({ send }: ShopApp, product: string) {
  const basketItem = newBasketItem({ productId: contentId(product), quantity: 1 });
  await send(addToBasketActionQueueRequest({ type: 'add', basketItem }));
  await advanceClock(500);
}

/** A season card whose first month is not free. */
export const findSeasonCard = (state: AppState) =>
  productsSelector
    .membershipProducts(state)
    .find(({ id }) => id === contentId('season-card-plain'))!;

/** Each purchase up to its summary. All buyers have a saved card. */
export const purchases = {
  tickets: {
    buyer: 'viggo',
    async choose(app: ShopApp) {
      await putInBasket(app, 'tour-pass');
      navigationService.navigate('APP_SHOP_BASKET_SCENE');
    },
  },
  'a better tour pass': {
    buyer: 'viggo',
    async choose({ send }: ShopApp) {
      await send(
        addEntitlementToBasketRequest('300700003113000018', contentId('tour-pass-plus-photos')),
      );
      navigationService.navigate('APP_SHOP_BASKET_SCENE');
    },
  },
  'tickets for a ride': {
    buyer: 'viggo',
    async choose({ send }: ShopApp) {
      await send(createRideTicketBasketForCheckout(contentId('ticket-moon-carousel'), 2));
    },
  },
  'a ride photo': {
    buyer: 'signe',
    async choose({ send }: ShopApp) {
      await send(handleRidePhotosBuildBasketRequest('SVING-1'));
    },
  },
  'a season card': {
    buyer: 'viggo',
    async choose({ send, store }: ShopApp) {
      await send(initMembershipShopRequest());
      await advanceClock(1000);
      await send(modifyMembershipBasketQuantityRequest(findSeasonCard(store.getState()), 1));
      await advanceClock(3000);
      await send(startPurchaseFlowRequest('MEMBERSHIP'));
    },
  },
  'a better season card': {
    buyer: 'signe',
    async choose({ send, park }: ShopApp) {
      const silver = passesOf(park.accounts.find('signe@velora.test')!).find(
        ({ Kind }) => Kind === 'SC',
      );
      const product = contentId('product-upgrade-silver-to-gold');
      await send(addToUpgradeBasketAction(silver!.VisualId, product));
    },
  },
} satisfies Record<string, { buyer: string; choose: (app: ShopApp) => Promise<void> }>;

export type PurchaseName = keyof typeof purchases;

/** The amounts that were reported to analytics. */
export const reportedSales = () =>
  recordedCalls.flatMap(({ name, args }) => {
    const [event, values] = args as [string, { value?: number }];
    return name === 'firebase.logEvent' && event === 'purchase' ? values.value : [];
  });

/** Uses each screen as a buyer would until the purchase has ended, or only up to the payment. */
export async function buy(
  app: ShopApp,
  email: string,
  paysWith: 'saved card' | 'new card' | 'nothing yet',
  /** Ends the purchase when the bank has taken the money. Otherwise the order is placed. */
  whenPaid?: (order: ReturnType<typeof placeOrderRequest>) => Promise<unknown>,
) {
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
    // A buyer who reads this does not pay again.
    if (app.alert() === danishTexts.PaymentArrivedText) break;
    // The busy overlay blocks all taps.
    if (spinnerSelector.spinners(store.getState()).length > 0) continue;
    if (purchaseSelectors.paymentUrl(store.getState())) {
      const order = await payOnPage(app);
      await (whenPaid ?? send)(order);
      if (whenPaid) break;
    } else {
      const { name } = getScreen();
      const step = steps[name];
      if (!step || (paysWith === 'nothing yet' && name === 'APP_SHOP_PAYING_SCENE')) break;
      await step();
    }
  }
  return {
    sheetSays,
    charges: park.orders.charges(),
    buyers: park.orders.all().map(({ buyer }) => buyer?.profile.PrimaryContact?.Email),
  };
}
