import { isAvailableAsync, requestReview } from 'expo-store-review';

import type { StoreReview } from './storeReview.types';

export const storeReview: StoreReview = {
  ask: async () => {
    if (!(await isAvailableAsync())) return false;
    return requestReview().then(
      () => true,
      () => false,
    );
  },
};
