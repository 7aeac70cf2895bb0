import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { productsSelector, setShopUpsellRules } from '@/features/park/products/productsSlice';
import { AppShopChangeBasketScene } from '@/features/shop/alerts/AppShopChangeBasketScene';
import { newBasketItem } from '@/features/shop/basket/basketItem';
import { createTestShop } from '@/features/shop/testShop';

import { contentId } from '../../../../park-server/content/contentId';

import { AppShopUpsellScene } from './AppShopUpsellScene';

holdClock({ now: Date.parse('2027-06-10T12:00+02:00') });

const friday = Date.parse('2027-06-11T02:00+02:00');
const sunday = Date.parse('2027-06-13T02:00+02:00');

test.each([
  ['for the chosen day', 'evening-adult', friday, [['evening-adult', '2027-06-11']]],
  ['not at all if it is not sold for that day', 'evening-adult', sunday, []],
  ['without a day if it needs none', 'tour-pass', friday, [['tour-pass', undefined]]],
  ['also if no page sells it', 'cocoa-and-waffle', friday, [['cocoa-and-waffle', undefined]]],
])('an offered ticket is put in the basket %s', async (_, offer, selectedDate, held) => {
  const shop = await createTestShop();
  const id = '{R}';
  const toProductId = contentId(offer);
  shop.store.dispatch(setShopUpsellRules([{ id, toProductId, periods: [] }]));
  const basketItem = newBasketItem({
    productId: contentId('day-adult'),
    quantity: 1,
    selectedDate,
  });
  const params = { id, basketItem, noMembershipBasket: true };
  shop.render(<AppShopUpsellScene route={{ key: '1', name: 'APP_SHOP_UPSELL_SCENE', params }} />);
  fireEvent.click(screen.getByText('JA TAK'));
  await advanceClock(500);
  expect(shop.alert()).toBeUndefined();
  const lines = shop.park.baskets.all().flatMap((basket) => basket.lines);
  expect(
    lines.map(({ product, date }) => [
      product.name,
      date && new Date(date).toISOString().slice(0, 10),
    ]),
  ).toEqual(held);
});

test('who prefers tickets to the offered season card still gets the wanted ticket', async () => {
  const shop = await createTestShop();
  shop.buy('cocoa-and-waffle');
  await advanceClock(500);
  const toProductId = productsSelector.membershipProducts(shop.store.getState())[0]!
    .monthlyProductId;
  const rule = { id: '{R}', toProductId, isSubscriptionUpgrade: true, periods: [] };
  shop.store.dispatch(setShopUpsellRules([rule]));
  const basketItem = newBasketItem({ productId: contentId('tour-pass'), quantity: 1 });
  const offer = { id: '{R}', basketItem, noMembershipBasket: true };
  shop.render(
    <AppShopUpsellScene route={{ key: '1', name: 'APP_SHOP_UPSELL_SCENE', params: offer }} />,
  );
  fireEvent.click(screen.getByText('JA TAK'));
  const params = shop.opened.at(-1)!.params!;
  shop.render(
    <AppShopChangeBasketScene route={{ key: '2', name: 'APP_SHOP_CHANGE_BASKET_SCENE', params }} />,
  );
  fireEvent.click(screen.getByText('KØB BILLETTER'));
  await advanceClock(500);
  const [basket] = shop.park.baskets.all();
  expect(basket?.lines.map(({ product }) => product.name)).toEqual([
    'cocoa-and-waffle',
    'tour-pass',
  ]);
});
