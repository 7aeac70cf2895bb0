import { createTestApp } from '@/app/testApp';
import { showErrorModal } from '@/core/start/mainSlice';

import { getBasketPlaceOrderStatus } from './getBasketPlaceOrderStatus';

test('an order status without an answer is "None" and shows no alert', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const moods = [{ path: 'GetBasketPlaceOrderStatus', drop: true }];
  const { run, actions } = createTestApp({ park: { moods } });
  await expect(run(getBasketPlaceOrderStatus)).resolves.toMatchObject({ status: 'None' });
  expect(actions.filter(showErrorModal.match)).toEqual([]);
});
