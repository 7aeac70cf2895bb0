import { recordCall } from './recordedCalls';
import type { StoreReview } from './storeReview.types';

export const storeReview: StoreReview = {
  ask: async () => {
    recordCall('storeReview.ask');
    return true;
  },
};
