import { put } from 'typed-redux-saga';

import type { ServerBasket } from '@/features/shop/basket/changeBasket';

import { resetUpgradeBasket } from './upgradeBasketSlice';

/**
 * The basket of one card upgrade. It cannot be read from the server: after a lost answer it is
 * emptied, and the user chooses the upgrade again.
 */
export const cardUpgradeBasket: ServerBasket = {
  name: 'cardUpgrade',
  *read() {
    yield* put(resetUpgradeBasket());
    return true;
  },
};
