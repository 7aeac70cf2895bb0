import { fireEvent, screen } from '@testing-library/react';

import { appRequestContext } from '@/app/requestContext';
import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { LoginFinishedRequest, startLoginRequest } from '@/features/account/flow/flowActions';
import { productsSelector } from '@/features/park/products/productsSlice';
import {
  continuePurchaseFlowRequest,
  startPurchaseFlowRequest,
} from '@/features/shop/checkout/purchaseFlowActions';
import { startPaymentRequest } from '@/features/shop/payment/paymentActions';
import { isTotalCertain, purchaseTotal } from '@/features/shop/purchase/purchaseBasket';
import { payOnPage } from '@/features/shop/testShop';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';

import { contentId } from '../../../../park-server/content/contentId';
import { seasonCardReply } from '../../../../park-server/shop/seasonCardBaskets';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { membershipBasketSelectors } from './membershipBasketSlice';
import {
  initMembershipShopRequest,
  modifyMembershipQuantityMiniBasketRequestWithDelay,
  toggleMembershipStartDateRequest,
} from './membershipShopActions';

holdClock({ doNotFake: ['requestAnimationFrame'] });

const SUMMARY = 'PURCHASE_SUMMARY_SCENE';

type Reply = ReturnType<typeof seasonCardReply>;

test.each<[string, (reply: Reply) => Reply]>([
  ['has a new id', (reply) => reply],
  ['comes with empty lists', (reply) => ({ ...reply, SubscriptionValidFromSelectorOptions: [] })],
  [
    'does not repeat its start',
    ({ Basket, ...reply }) => ({
      ...reply,
      Basket: { ...Basket, SubscriptionValidFromSelectorValue: null },
    }),
  ],
])('the page of a season card stays open when the changed basket %s', async (_, change) => {
  const { send, store, park, loadData } = await openNavigation({ labels: danishLabels });
  await loadData();
  await send(initMembershipShopRequest());
  await advanceClock(1000);
  const page = revurozavaScenes.getMembershipProductDescriptionScene(contentId('season-card-gold'));
  await send(appLinkRequest(page));
  await advanceClock(1000);
  const basketId = membershipBasketSelectors.basketId(store.getState());
  const held = park.baskets.find(basketId!)!;
  const reply = seasonCardReply({ ...held, start: 2 }, park.baskets.renew(held), park.now(), 'da');
  park.moods.add({ path: 'UpdateMembershipBasket', data: change(reply) });
  await send(toggleMembershipStartDateRequest(2));
  await advanceClock(1000);

  expect(getScreen().name).toBe('MEMBERSHIP_PRODUCT_DESCRIPTION_SCENE');
  expect(membershipBasketSelectors.wantedStartDate(store.getState())).toBe(2);
  expect(membershipBasketSelectors.basketId(store.getState())).toBe(basketId);
  const sentId = appRequestContext.headers(store.getState(), { queryBasketId: basketId! }).BasketId;
  expect(sentId).not.toBe(basketId);
  expect(park.baskets.find(sentId)?.start).toBe(2);
});

test('another start is asked about before a slow server has confirmed the first card', async () => {
  const app = await openNavigation({ labels: danishLabels });
  const { send, store } = app;
  await app.loadData();
  await send(initMembershipShopRequest());
  await advanceClock(1000);
  app.park.moods.add({ path: 'UpdateMembershipBasket', delay: 8000 });
  const [card, other] = productsSelector.membershipProducts(store.getState());
  await send(modifyMembershipQuantityMiniBasketRequestWithDelay(card!, 1));
  await send(appLinkRequest(revurozavaScenes.getMembershipProductDescriptionScene(other!.id)));
  await advanceClock(1000);
  fireEvent.click(screen.getByText(/vælg dato/i));
  await advanceClock(1000);
  fireEvent.click(screen.getAllByRole('radio').at(-1)!);
  await advanceClock(1000);
  expect(getScreen().name).toBe('CONFIRM_MEMBERSHIP_START_DATE');
});

test.each([
  [['plain', 'gold'], 1],
  // Its first month is free.
  [['plain', 'junior'], 0],
])(
  'the summary of %p shows a price for each month only if all are the same',
  async (names, shown) => {
    const { send, store, loadData } = await openNavigation({ labels: danishLabels });
    await loadData();
    await send(initMembershipShopRequest());
    await advanceClock(1000);
    for (const name of names) {
      const id = contentId(`season-card-${name}`);
      const card = productsSelector
        .membershipProducts(store.getState())
        .find((one) => one.id === id);
      await send(modifyMembershipQuantityMiniBasketRequestWithDelay(card!, 1));
      await advanceClock(3000);
    }
    await send(startPurchaseFlowRequest('MEMBERSHIP'));
    await advanceClock(2000);
    const perMonth = new RegExp(`^\\d+ ${danishLabels.BuyRevurozavaBasketPriceMonthly}$`);
    expect(screen.queryAllByText(perMonth)).toHaveLength(shown);
  },
);

test.each([
  'InitBasket',
  'UpdateMembershipBasket',
  'ValidateBasketExpired',
  'DeliveryInformationApp',
  'PostDeliveryInformation',
  'StartPaymentApp',
])('a login that expires at %s costs the buyer a login and no season card', async (path) => {
  const app = await openNavigation({ labels: danishLabels });
  const { send, store, park } = app;
  persistentStorage.purchasePermissionShown.set(true);
  await app.loadData();
  await app.logIn('viggo');
  park.moods.add({ path, status: 403, times: 2 });

  await send(initMembershipShopRequest());
  await advanceClock(1000);
  const gold = productsSelector
    .membershipProducts(store.getState())
    .find(({ id }) => id === contentId('season-card-gold'))!;
  await send(modifyMembershipQuantityMiniBasketRequestWithDelay(gold, 2));
  await advanceClock(3000);
  await send(startPurchaseFlowRequest('MEMBERSHIP'));
  await advanceClock(2000);
  expect(getScreen().name).toBe(SUMMARY);

  const accept = async () => {
    expect(isTotalCertain(store.getState())).toBe(true);
    await send(continuePurchaseFlowRequest());
    await advanceClock(2000);
  };
  const openPage = async () => {
    expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
    await send(startPaymentRequest('CreditCard'));
    await advanceClock(1000);
  };
  await accept();
  if (path === 'StartPaymentApp') await openPage();
  // A login that expires during the checkout opens the login screen directly.
  if (getScreen().name === 'INTRO_ASK_MIT_VELORA_SCENE') await send(startLoginRequest('PURCHASE'));
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await app.logIn('viggo');
  await send(LoginFinishedRequest());
  await advanceClock(2000);

  expect(getScreen().name).toBe(SUMMARY);
  await accept();
  await openPage();
  expect(purchaseTotal(store.getState())).toBe(258);
  await payOnPage(app);
  expect(park.orders.charges()).toEqual([258]);
});
