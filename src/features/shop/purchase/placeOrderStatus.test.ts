import { createTestApp } from '@/app/testApp';
import { showErrorModal } from '@/core/start/mainSlice';
import { checkBasketPlaceOrderStatusRequest } from '@/features/shop/basket/basketActions';

import { getBasketPlaceOrderStatus } from './getBasketPlaceOrderStatus';

const path = 'GetBasketPlaceOrderStatus';

const openShop = () => {
  const app = createTestApp({ park: { moods: [{ path, drop: true }] } });
  const check = async (callback = jest.fn()) => {
    const before = app.park.log.length;
    app.store.dispatch(checkBasketPlaceOrderStatusRequest(callback));
    await jest.advanceTimersByTimeAsync(60_000);
    return app.park.log.length - before;
  };
  return { ...app, check, alerts: () => app.actions.filter(showErrorModal.match).length };
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('every check has five retries of its own, and one alert at their end', async () => {
  const { check, alerts } = openShop();
  expect([await check(), alerts()]).toEqual([6, 1]);
  expect([await check(), alerts()]).toEqual([6, 2]);
});

test('a caller that is not content is asked again', async () => {
  const { check, park, alerts } = openShop();
  const data = { PlaceOrderStatus: 'Succeeded', PurchasedProducts: [], IsPaymentRejected: false };
  park.moods.add({ path, data });
  const callback = jest.fn().mockImplementationOnce(() => {
    throw new Error('not yet');
  });
  expect([await check(callback), alerts()]).toEqual([2, 0]);
  expect(callback).toHaveBeenLastCalledWith('Succeeded', [], false);
});

test('a question without an answer is "None", and nobody is told', async () => {
  const { run, alerts } = openShop();
  await expect(run(getBasketPlaceOrderStatus)).resolves.toMatchObject({ status: 'None' });
  expect(alerts()).toBe(0);
});
