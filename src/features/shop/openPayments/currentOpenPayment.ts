import type { AppState } from '@/core/store/appState';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';

import { findByBasketId } from './storedPayments';

/** The last open payment of the basket that is being bought. */
export const currentOpenPayment = (state: AppState) => findByBasketId(purchaseBasketId(state));
