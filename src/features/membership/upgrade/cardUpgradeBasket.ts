import { put } from 'typed-redux-saga';

import type { ServerBasket } from '@/features/shop/basket/changeBasket';

import { resetUpgradeBasket } from './upgradeBasketSlice';

/**
 * The basket of one card upgrade. It cannot be read from the server. If an answer gets lost, the
 * basket is emptied and the user chooses the upgrade again.
 */
export const cardUpgradeBasket: ServerBasket = {
  name: 'cardUpgrade',
  *read() {
    yield* put(resetUpgradeBasket());
    return true;
  },
};
