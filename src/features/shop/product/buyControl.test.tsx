import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import type { ShopUpsellRule } from '@/features/park/products/assembleCategories';
import { setShopMenuProducts, setShopUpsellRules } from '@/features/park/products/productsSlice';
import { setMembershipBasket } from '@/features/seasonCards/basket/membershipBasketSlice';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { createTestShop } from '@/features/shop/testShop';

import { contentId } from '../../../../park-server/content/contentId';

import { ShopProductBuy } from './ShopProductBuy';
import { isUpsellRuleActive } from './upsellRule';

const cocoa = contentId('cocoa-and-waffle');
const dayTicket = contentId('day-adult');

const control = (name: RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });
const minus = () => control(/^−/);
const plus = () => control(/^\+/);
const shows = (count: number) => screen.queryByText(String(count)) !== null;

const press = async (button: HTMLElement, time = 100) => {
  fireEvent.click(button);
  await advanceClock(time);
};

holdClock();

const openShop = async (limits: object = {}) => {
  const shop = await createTestShop();
  const products = shop.store.getState().products.shopMenuProducts;
  shop.store.dispatch(setShopMenuProducts(products.map((one) => ({ ...one, ...limits }))));
  return shop;
};

test('buys the least number, keeps within the limits, and follows what the park holds', async () => {
  const shop = await openShop({ minBuyCount: 2, maxBuyCount: 4 });
  shop.render(<ShopProductBuy productId={cocoa} />);
  await press(control(/Køb/));
  expect(shows(2)).toBe(true);

  await press(plus());
  await press(plus());
  expect(shows(4)).toBe(true);
  expect(plus().disabled).toBe(true);

  // After a refusal the quantity goes back to that of the park.
  shop.park.moods.add({ path: 'modifybasket', refuse: 'Udsolgt', times: 1 });
  await advanceClock(2000);
  expect(shows(2)).toBe(true);

  await press(minus());
  expect(control(/Køb/)).toBeTruthy();
});

test('adds one to an accepted offer that has fewer than the least number', async () => {
  const shop = await openShop({ minBuyCount: 3 });
  shop.buy('cocoa-and-waffle');
  await advanceClock(100);
  shop.render(<ShopProductBuy productId={cocoa} />);
  await press(plus(), 1500);
  expect(shows(2)).toBe(true);
  await press(minus());
  expect(control(/Køb/)).toBeTruthy();
});

test('a ticket for another day has its own buy button', async () => {
  const shop = await openShop();
  const evening = Date.parse('2027-06-13T00:30+02:00');
  shop.buy('day-adult', 3, evening);
  await advanceClock(100);
  shop.render(
    <>
      <ShopProductBuy productId={dayTicket} selectedDate={Date.parse('2027-06-13T02:00+02:00')} />
      <ShopProductBuy productId={dayTicket} selectedDate={Date.parse('2027-06-12T02:00+02:00')} />
    </>,
  );
  expect(shows(3)).toBe(true);
  expect(screen.getAllByRole('button', { name: /Køb/ })).toHaveLength(1);
});

test('a ticket replaces season cards only after a question, also after a look at a ride', async () => {
  const shop = await openShop();
  shop.store.dispatch(setMembershipBasket({ quantities: [{ productId: '{A}', quantity: 1 }] }));
  shop.store.dispatch(setPurchaseContext('SINGLE_RIDE'));
  shop.render(<ShopProductBuy productId={cocoa} />);
  await press(control(/Køb/));
  expect(shop.opened.at(-1)?.name).toBe('APP_SHOP_CHANGE_BASKET_SCENE');
  expect(shop.store.getState().basket.basket).toEqual({});
});

const rule = (periods: ShopUpsellRule['periods']): ShopUpsellRule => ({
  id: '{R}',
  fromProductId: cocoa,
  periods,
});

test('a better offer comes before the basket', async () => {
  const shop = await openShop();
  shop.store.dispatch(setShopUpsellRules([rule([])]));
  shop.render(<ShopProductBuy productId={cocoa} />);
  await press(control(/Køb/));
  expect(shop.opened.at(-1)).toMatchObject({
    name: 'APP_SHOP_UPSELL_SCENE',
    params: { id: '{R}' },
  });
  expect(shop.park.baskets.all()).toEqual([]);
});

test.each([
  ['within its hours', '2027-06-12T16:59+02:00', true],
  ['at the stroke of the first hour', '2027-06-12T10:00+02:00', false],
  ['at the stroke of the last', '2027-06-12T17:00+02:00', false],
  ['on another weekday', '2027-06-13T12:00+02:00', false],
  ['after its season', '2027-06-19T12:00+02:00', false],
])('an offer %s', (_, time, active) => {
  const period = {
    openingHoursValidTo: Date.parse('2027-06-18T00:00+02:00'),
    openingHourList: [{ label: 'Lørdag', time: '10:00 - 17:00', weekDay: 6 }],
  };
  const withPoints = [{ label: 'Lørdag', time: '10.00-17.00', weekDay: 6 }];
  expect(isUpsellRuleActive(rule([period]), Date.parse(time))).toBe(active);
  expect(
    isUpsellRuleActive(rule([{ ...period, openingHourList: withPoints }]), Date.parse(time)),
  ).toBe(active);
  expect(isUpsellRuleActive(rule([{ ...period, openingHourList: [] }]), Date.parse(time))).toBe(
    false,
  );
});
