import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';

import { getBasketPlaceOrderStatus } from './getBasketPlaceOrderStatus';

hideLogs('log');

test('an order status without an answer is "None" and shows no alert', async () => {
  const moods = [{ path: 'GetBasketPlaceOrderStatus', drop: true }];
  const { run, alerts } = createTestApp({ park: { moods } });
  await expect(run(getBasketPlaceOrderStatus)).resolves.toMatchObject({ status: 'None' });
  expect(alerts()).toEqual([]);
});
