import { createTestApp } from '@/app/testApp';
import type { Language } from '@/core/config/languages';
import { dataSaga } from '@/server/cache/dataSaga';

import { contentId } from '../../../park-server/content/contentId';
import type { ParkOptions } from '../../../park-server/createPark';

import { addToBasketActionQueueRequest } from './basket/basketActions';
import { newBasketItem } from './basket/basketItem';

type Options = { park?: ParkOptions; language?: Language };

/** The test app with the catalogue of the park loaded. */
export async function createTestShop({ park, language }: Options = {}) {
  const app = createTestApp({ park, language });
  await app.run(dataSaga, { refresh: true });
  return {
    ...app,
    /** Adds a product to the basket. `product` is its name in the test park. */
    buy: (product: string, quantity = 1, selectedDate: number | null = null) => {
      const basketItem = newBasketItem({ productId: contentId(product), quantity, selectedDate });
      app.store.dispatch(addToBasketActionQueueRequest({ type: 'add', basketItem }));
    },
  };
}
