import { createTestApp } from '@/app/testApp';
import { showErrorModal } from '@/core/start/mainSlice';

import { getBasketPlaceOrderStatus } from './getBasketPlaceOrderStatus';

test('a question about an order without an answer is "None", and nobody is told', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const moods = [{ path: 'GetBasketPlaceOrderStatus', drop: true }];
  const { run, actions } = createTestApp({ park: { moods } });
  await expect(run(getBasketPlaceOrderStatus)).resolves.toMatchObject({ status: 'None' });
  expect(actions.filter(showErrorModal.match)).toEqual([]);
});
