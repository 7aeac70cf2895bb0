import { put } from 'typed-redux-saga';

import type { ServerBasket } from '@/features/shop/basket/changeBasket';

import { resetUpgradeBasket } from './upgradeBasketSlice';

/** The basket of one better season card. The server cannot be asked for it: the card is chosen again. */
export const cardUpgradeBasket: ServerBasket = {
  name: 'cardUpgrade',
  *read() {
    yield* put(resetUpgradeBasket());
    return true;
  },
};
