import type { AppState } from '@/core/store/appState';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';

import { findOpenPayment } from './openPayment';

/** The last open payment of the basket that is being bought. */
export const currentOpenPayment = (state: AppState) => findOpenPayment(purchaseBasketId(state));
