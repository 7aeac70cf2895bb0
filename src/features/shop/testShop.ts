import { createTestApp } from '@/app/testApp';

import { contentId } from '../../../park-server/content/contentId';

import { addToBasketActionQueueRequest } from './basket/basketActions';
import { newBasketItem } from './basket/basketItem';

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
