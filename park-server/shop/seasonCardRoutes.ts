import type { MembershipBasketDto } from '../../src/features/seasonCards/basket/membershipWire';
import { refuse, succeed } from '../accounts/controllerAnswers';
import type { ParkCall } from '../createPark';
import type { Route } from '../routes';

import type { Basket } from './baskets';
import {
  forSeasonCards,
  seasonCardReply,
  seasonCardTotals,
  updateSeasonCards,
} from './seasonCardBaskets';

const controller = 'POST /AppShop/AppShopMembershipBasket';

const noBasket = { da: 'Kurven findes ikke mere.', en: 'The basket is no longer there.' };

/** For calls about a basket that can still be paid. */
const withBasket =
  (route: (call: ParkCall, basket: Basket) => ReturnType<Route>): Route =>
  (call) => {
    const { baskets, orders } = call.park;
    const basket = baskets.find(call.headers['basketid']);
    return basket?.start && !orders.find(basket.id) ? route(call, basket) : refuse(call, noBasket);
  };

/** Each reply names the basket by a new id. */
const answer = ({ park, language }: ParkCall, basket: Basket) =>
  succeed(seasonCardReply(basket, park.baskets.renew(basket), park.now(), language));

/** The basket of season cards. */
export const seasonCardRoutes: Record<string, Route> = {
  [`${controller}/InitBasket`]: (call) => answer(call, forSeasonCards(call.park)),
  [`${controller}/UpdateMembershipBasket`]: withBasket((call, basket) => {
    updateSeasonCards(basket, (call.body['Basket'] ?? {}) as MembershipBasketDto);
    return answer(call, basket);
  }),
  [`${controller}/GetBasket`]: withBasket(answer),
  [`${controller}/DeliveryInformationApp`]: withBasket(({ language }, basket) =>
    succeed(seasonCardTotals(basket, language)),
  ),
};
