import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { setAppSettings } from '@/core/config/settingsSlice';
import { productsSelector } from '@/features/park/products/productsSlice';
import { resetMembershipBasket } from '@/features/seasonCards/basket/membershipBasketSlice';
import { initMembershipShopRequest } from '@/features/seasonCards/basket/membershipShopActions';
import { createTestShop } from '@/features/shop/testShop';

import { contentId } from '../../../../park-server/content/contentId';

import { SeasonCardBuy } from './SeasonCardBuy';
import { SeasonCardTile } from './SeasonCardTile';

holdClock();

test.each([
  ['without its own limit', undefined, true],
  ['that is not for sale', 0, false],
])('a season card %s', async (_, maxBuyCount, canBeBought) => {
  const { store, park, render } = await createTestShop();
  store.dispatch(setAppSettings({ productMaxBuyCountFallback: 0 }));
  const [card] = productsSelector.membershipProducts(store.getState());
  render(<SeasonCardBuy product={{ ...card!, maxBuyCount }} price={39} />);
  store.dispatch(initMembershipShopRequest());
  await advanceClock(100);
  const buy = screen.getByRole<HTMLButtonElement>('button', { name: /Køb/ });
  expect(buy.disabled).toBe(!canBeBought);
  fireEvent.click(buy);
  await advanceClock(1500);
  expect(park.baskets.all()[0]?.lines).toHaveLength(canBeBought ? 1 : 0);
});

test('a season card is offered for the price of the basket, also when there is none yet', async () => {
  const { store, render, requests } = await createTestShop();
  const products = productsSelector.membershipProducts(store.getState());
  const silver = products.find(({ id }) => id === contentId('season-card-silver'))!;
  render(<SeasonCardTile product={silver} />);
  expect(screen.queryByText(/\d KR\./)).toBeNull();
  await advanceClock(100);
  expect(screen.queryByText('65 KR.')).not.toBeNull();

  // An order of tickets empties both baskets.
  act(() => void store.dispatch(resetMembershipBasket()));
  expect(screen.queryByText(/\d KR\./)).toBeNull();
  await advanceClock(100);
  expect(screen.queryByText('65 KR.')).not.toBeNull();
  expect(requests('InitBasket')).toBe(2);
});
