/*
 * Renders the buy button of a season card in a test shop and checks both what the user sees and
 * what reaches the park's baskets.
 */
import { fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { initMembershipShopRequest } from '@/features/membership/shop/membershipShopActions';
import { productsSelector } from '@/features/shop/products/productsSlice';
import { createTestShop } from '@/features/shop/testShop';

import { SeasonCardBuy } from './SeasonCardBuy';

holdClock();

test.each([
  ['without its own limit', undefined, true],
  ['that is not for sale', 0, false],
])('a season card %s', async (_, maxBuyCount, canBeBought) => {
  const { store, park, render } = await createTestShop();
  const [card] = productsSelector.membershipProducts(store.getState());
  render(<SeasonCardBuy product={{ ...card!, maxBuyCount }} price={39} />);
  store.dispatch(initMembershipShopRequest());
  await advanceClock(100);
  const buy = screen.getByRole<HTMLButtonElement>('button', { name: /Køb/ });
  expect(buy.disabled).toBe(!canBeBought);
  fireEvent.click(buy);
  // The wish needs time to travel to the park after the tap.
  await advanceClock(1500);
  // A missing basket would fail both cases, so the card that cannot be bought needs a basket with
  // no lines.
  expect(park.baskets.all()[0]?.lines).toHaveLength(canBeBought ? 1 : 0);
});
