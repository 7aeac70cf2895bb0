import { createTestApp } from '@/app/testApp';

import { contentId } from '../../../park-server/content/contentId';

import { addToBasketActionQueueRequest } from './basket/basketActions';
import { newBasketItem } from './basket/basketItem';
import { placeOrderRequest } from './openPayments/openPaymentActions';
import { purchaseSelectors, setPaymentUrl } from './purchase/purchaseSlice';

type App = ReturnType<typeof createTestApp>;

/**
 * Pays on the page of the bank, which then closes. Returns the action with which the screen of the
 * page reports that.
 */
export async function payOnPage(
  { store, park }: Pick<App, 'store' | 'park'>,
  page = purchaseSelectors.paymentUrl(store.getState())!,
) {
  const transactionId = new URL(page).searchParams.get('id')!;
  await park.handle({
    method: 'GET',
    url: `/pages/app/purchaseRedirect?transactionId=${transactionId}`,
  });
  store.dispatch(setPaymentUrl(''));
  return placeOrderRequest({ transactionId, status: 'ok', error: '', externalId: '' });
}

/** The test app with the catalogue of the park loaded. Needs `holdClock()`. */
export async function createTestShop() {
  const app = createTestApp();
  await app.loadData();
  return {
    ...app,
    /** Adds a product to the basket. `product` is its name in the test park. */
    buy: (product: string, quantity = 1, selectedDate: number | null = null) => {
      const basketItem = newBasketItem({ productId: contentId(product), quantity, selectedDate });
      app.store.dispatch(addToBasketActionQueueRequest({ type: 'add', basketItem }));
    },
  };
}
