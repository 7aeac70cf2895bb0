import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';

import { getBasketPlaceOrderStatus } from './getBasketPlaceOrderStatus';
import type { OpenPayment } from './openPayment';

hideLogs('log');

const payment: OpenPayment = {
  basketId: '1',
  email: null,
  emailIsLoggedInProfile: false,
  purchaseContext: 'REGULAR',
  way: 'swipe',
  startedAt: 0,
};

test('an order status without an answer is "None" and shows no alert', async () => {
  const moods = [{ path: 'GetBasketPlaceOrderStatus', drop: true }];
  const { run, alerts } = createTestApp({ park: { moods } });
  await expect(run(getBasketPlaceOrderStatus, payment)).resolves.toMatchObject({ status: 'None' });
  expect(alerts()).toEqual([]);
});
