import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import {
  setMembershipBasket,
  setMembershipMiniBasket,
} from '@/features/seasonCards/basket/membershipBasketSlice';
import { setPurchaseContext } from '@/features/shop/purchase/purchaseSlice';
import { createTestShop } from '@/features/shop/testShop';
import { addEntitlementToBasketRequest } from '@/features/shop/tourpassUpgrade/tourpassUpgradeActions';

import { contentId } from '../../../../park-server/content/contentId';

import { AppShopBasketScene } from './AppShopBasketScene';
import { addToBasketActionQueueRequest } from './basketActions';
import { createBasketItem } from './basketItem';
import { basketSelectors } from './basketSlice';
import { FloatingBasket } from './FloatingBasket';

async function openShop() {
  const shop = await createTestShop();
  const put = (...types: string[]) =>
    shop.actions
      .filter(({ type }) => types.includes(type))
      .map(({ type, ...rest }) => [type, rest]);
  return {
    ...shop,
    buy: async (...order: Parameters<typeof shop.buy>) => {
      act(() => shop.buy(...order));
      await advanceClock(100);
    },
    purchases: () => put('START_PURCHASE_FLOW_REQUEST', 'CONTINUE_PURCHASE_FLOW_REQUEST'),
  };
}

const seasonCards = { total: 129, quantities: [{ productId: '{A}', quantity: 1 }] };

const button = (name: RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });

holdClock();

describe('the basket', () => {
  test('goes to the payment with its terms accepted and every change arrived', async () => {
    const shop = await openShop();
    await shop.buy('cocoa-and-waffle', 2);
    shop.render(<AppShopBasketScene />);
    const accept = button(/betaling/i);
    expect(accept.disabled).toBe(true);
    fireEvent.click(screen.getByRole('checkbox'));
    expect(accept.disabled).toBe(false);

    fireEvent.click(button(/Ret/));
    fireEvent.click(button(/^\+/));
    expect(accept.disabled).toBe(true);
    await advanceClock(1100);
    expect(screen.getAllByText('195 kr.')).toHaveLength(2);
    fireEvent.click(accept);
    expect(shop.purchases()).toEqual([['START_PURCHASE_FLOW_REQUEST', { context: 'REGULAR' }]]);

    act(() => void shop.store.dispatch(setPurchaseContext('RIDE_PHOTO')));
    fireEvent.click(accept);
    expect(shop.purchases().at(-1)).toEqual(['CONTINUE_PURCHASE_FLOW_REQUEST', {}]);
  });

  test('that is edited shows the day of each ticket', async () => {
    const shop = await openShop();
    const days = ['2027-06-12', '2027-06-13'].map((day) => Date.parse(`${day}T02:00+02:00`));
    for (const day of days) await shop.buy('day-adult', 1, day);
    shop.render(<AppShopBasketScene />);
    fireEvent.click(button(/Ret/));
    expect(screen.getAllByText(/^1[23]\. jun\. 2027$/)).toHaveLength(2);
  });

  test('changes the row whose button was pressed, also if there are two of the product', async () => {
    const shop = await openShop();
    await shop.logIn('signe');
    const upgrade = contentId('tour-pass-plus-photos');
    for (const pass of ['300700003113', '400700008113']) {
      act(() => void shop.store.dispatch(addEntitlementToBasketRequest(pass, upgrade)));
      await advanceClock(100);
    }
    const lines = () =>
      basketSelectors.orderLines(shop.store.getState()).map(({ orderLineId }) => orderLineId);
    const [, second] = lines();
    shop.render(<AppShopBasketScene />);
    fireEvent.click(button(/Ret/));
    fireEvent.click(screen.getAllByRole('button', { name: /^−/ })[0]!);
    await advanceClock(100);
    expect(lines()).toEqual([second]);
  });

  test('takes a tour pass upgrade that is on its way after the last ticket was removed', async () => {
    const shop = await openShop();
    await shop.logIn('viggo');
    await shop.buy('tour-pass');
    const [line] = basketSelectors.orderLines(shop.store.getState());
    const basketItem = createBasketItem(line!);
    act(
      () => void shop.store.dispatch(addToBasketActionQueueRequest({ type: 'remove', basketItem })),
    );
    await advanceClock(100);
    shop.park.moods.add({ path: 'AddEntitlementToBasket', delay: 1000 });
    const upgrade = contentId('tour-pass-plus-photos');
    act(
      () => void shop.store.dispatch(addEntitlementToBasketRequest('300700003113000018', upgrade)),
    );
    shop.render(<AppShopBasketScene />);
    await advanceClock(2000);
    expect(screen.queryByText('1 X TURFOTOS TIL TURPASSET')).not.toBeNull();
  });

  test('that is empty says so and takes the season cards along', async () => {
    const shop = await openShop();
    shop.store.dispatch(setMembershipBasket(seasonCards));
    shop.render(<AppShopBasketScene />);
    expect(screen.queryByText('KURVEN ER TOM')).not.toBeNull();
    expect(screen.queryByRole('checkbox')).toBeNull();
    expect(shop.store.getState().membershipBasket.basket).toEqual({});
  });
});

describe('the basket over the shop', () => {
  const names = (shop: Awaited<ReturnType<typeof openShop>>) => shop.opened.map(({ name }) => name);

  test('shows the alert for large groups once each time the basket reaches that size', async () => {
    const shop = await openShop();
    shop.render(<FloatingBasket />);
    const alerts = () => names(shop).filter((name) => /EMAIL_PRODUCT_ALERT/.test(name)).length;
    await shop.buy('cocoa-and-waffle', 9);
    expect(alerts()).toBe(0);
    await shop.buy('tour-pass');
    await shop.buy('tour-pass');
    expect(alerts()).toBe(1);
  });

  test('opens once for two taps', async () => {
    const shop = await openShop();
    shop.render(<FloatingBasket />);
    await shop.buy('cocoa-and-waffle');
    const pill = button(/kurv/i);
    fireEvent.click(pill);
    fireEvent.click(pill);
    expect(names(shop)).toEqual(['APP_SHOP_BASKET_SCENE']);
  });

  test.each([129, 0])('pays for the season cards that it shows, also for %s kr.', async (total) => {
    const shop = await openShop();
    shop.store.dispatch(setMembershipBasket({ ...seasonCards, total }));
    shop.render(<FloatingBasket />);
    fireEvent.click(button(/kurv/i));
    expect(shop.purchases()).toEqual([['START_PURCHASE_FLOW_REQUEST', { context: 'MEMBERSHIP' }]]);
  });

  test('shows the price of the season cards at checkout, which changes overnight', async () => {
    const shop = await openShop();
    shop.store.dispatch(setMembershipBasket(seasonCards));
    shop.store.dispatch(setMembershipMiniBasket({ totalPriceWithDiscount: 149 }));
    shop.render(<FloatingBasket />);
    expect(screen.queryByText('149 KR.')).not.toBeNull();
  });
});
