import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { askController } from '@/server/requests/serverRequests';

import { basketSelectors, resetBasket } from './basketSlice';
import type { BasketReplyWire } from './basketWire';
import type { ServerBasket } from './changeBasket';
import { updateReduxBasket } from './updateReduxBasket';

/** The basket for tickets, single rides, ride photos and tour pass upgrades. */
export const ticketBasket: ServerBasket = {
  name: 'tickets',
  id: basketSelectors.basketId,
  *read(silentErrors) {
    const BasketId = yield* appSelect(basketSelectors.basketId);
    if (!BasketId) return true;
    const answer = yield* askController<BasketReplyWire>(
      '/appshop/appshopbasket/getbasketbyid',
      { BasketId },
      { queryBasketId: BasketId, silentErrors, timeout: 10_000, mayBeEmpty: true },
    );
    if ((yield* appSelect(basketSelectors.basketId)) !== BasketId) return true;
    if (!answer.ok) return false;
    if (answer.data?.Basket) return yield* call(updateReduxBasket, answer.data);
    yield* put(resetBasket());
    return true;
  },
};
