import { screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { allCards } from '@/features/passes/cards/cardSelectors';
import { startPaymentRequest } from '@/features/shop/payment/paymentActions';
import { purchaseTotal } from '@/features/shop/purchase/purchaseBasket';
import { payOnPage } from '@/features/shop/testShop';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';

import { changePass } from '../../../../park-server/accounts/changePass';
import { contentId } from '../../../../park-server/content/contentId';
import type { Mood } from '../../../../park-server/moods';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { addToUpgradeBasketAction, startUpgradePayment } from './upgradeActions';

holdClock({ doNotFake: ['requestAnimationFrame'] });

const CARD = '400700007112';
const LOGIN = 'LOGIN_METHOD_SCENE';
const choice = 'SelectUpgradeOption';
const buyer = 'PostDeliveryInformation';
const account = 'GetProfile';

/** The price is on the list of upgrades and on the page of the chosen one. */
const shownPrices = (price: number) => screen.queryAllByText(RegExp(`^${price} kr`, 'i')).length;

const choose = (name: string) =>
  addToUpgradeBasketAction(CARD, contentId(`product-upgrade-plain-to-${name}`), 'VC', name);

test.each<[string, Mood, string | undefined]>([
  ['slow', { path: choice, delay: 8000 }, undefined],
  ['lost', { path: choice, lose: true, times: 1 }, 'alert'],
  ['without a price', { path: choice, data: { Entries: [{}] }, times: 1 }, 'alert'],
  ['refused', { path: choice, refuse: 'Nej', times: 1 }, 'alert'],
  ['given after the login has expired', { path: choice, status: 403, times: 2 }, LOGIN],
  ['paid after the login has expired', { path: buyer, status: 403, times: 2 }, LOGIN],
  ['paid with a login that has just expired', { path: account, status: 403, times: 2 }, LOGIN],
])('an upgrade whose choice is %s costs what its page says', async (_, mood, interruption) => {
  const app = await openNavigation({ labels: danishLabels });
  const { send, store, park } = app;
  await app.loadData();
  await app.logIn('vera');
  const card = allCards(store.getState()).find(({ visualId }) => visualId === CARD)!;
  await send(appLinkRequest(revurozavaScenes.getMembershipUpgradeCardSelectScene(card)));
  await advanceClock(500);
  await send(choose('silver'));
  await advanceClock(500);
  expect(shownPrices(449)).toBe(2);

  park.moods.add(mood);
  const isPaying = mood.path !== choice;
  const act = () => send(isPaying ? startUpgradePayment('VC', 'silver') : choose('gold'));
  await act();
  await advanceClock(10_000);
  if (interruption === LOGIN) {
    expect(getScreen().name).toBe(LOGIN);
    await app.logIn('vera');
  }
  expect(app.alert() !== undefined).toBe(interruption === 'alert');
  if (interruption) await act();
  await advanceClock(500);
  if (!isPaying) await send(startUpgradePayment('VC', 'gold'));
  await advanceClock(500);

  expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
  const price = isPaying ? 449 : 995;
  expect(purchaseTotal(store.getState())).toBe(price);
  expect(shownPrices(price)).toBe(2);
  await send(startPaymentRequest('CreditCard'));
  await advanceClock(500);
  await payOnPage(app);
  expect(park.orders.charges()).toEqual([price]);
});

test.each([
  ['while its page is open', false],
  ['while the payment sheet is open', true],
])(
  'an upgrade that the member buys on another phone %s cannot be bought again',
  async (_, isLate) => {
    const app = await openNavigation({ labels: danishLabels });
    const { send, park } = app;
    await app.loadData();
    await app.logIn('vera');
    await send(choose('silver'));
    await advanceClock(500);
    expect(getScreen().name).toBe('PASS_UPGRADE_BASKET_SCENE');
    const pay = startUpgradePayment('VC', 'silver');
    if (isLate) {
      await send(pay);
      await advanceClock(500);
      expect(getScreen().name).toBe('APP_SHOP_PAYING_SCENE');
    }
    const vera = park.accounts.find('vera@velora.test')!;
    changePass(vera, CARD, (pass) => ({ ...pass, Kind: 'SC' }));
    await send(isLate ? startPaymentRequest('CreditCard') : pay);
    await advanceClock(500);
    expect(app.alert()).toBe(danishTexts.UpgradedCardChangedText);
    expect(['PASS_UPGRADE_BASKET_SCENE', 'APP_SHOP_PAYING_SCENE']).not.toContain(getScreen().name);
    expect(park.log.some(({ path }) => path.endsWith('/StartPaymentApp'))).toBe(false);
  },
);

test('a buyer whose upgrade is paid and not yet confirmed does not read that nothing was charged', async () => {
  const app = await openNavigation({ labels: danishLabels });
  const { send, park } = app;
  await app.loadData();
  await app.logIn('vera');
  await send(choose('silver'));
  await advanceClock(500);
  await send(startUpgradePayment('VC', 'silver'));
  await advanceClock(500);
  await send(startPaymentRequest('CreditCard'));
  await advanceClock(500);
  const order = await payOnPage(app);
  park.moods.add({ path: 'PlaceOrderApp', lose: true });
  park.moods.add({ path: 'PlaceOrderStatus', data: { PlaceOrderStatus: 'None' } });
  await send(order);
  await advanceClock(60_000);
  await app.press();
  await send(popRequest());
  await send(startUpgradePayment('VC', 'silver'));
  await advanceClock(1000);
  expect([app.alert(), park.orders.charges()]).toEqual([danishTexts.PaymentOpenText, [449]]);
});
