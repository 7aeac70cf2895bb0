import type { ModifyBasketWire } from '../../src/features/shop/basket/basketWire';
import { refuse, succeed } from '../accounts/controllerAnswers';
import { withPictures } from '../answers';
import type { ParkCall } from '../createPark';
import { hasZul } from '../loyalty/hasZul';
import type { Route } from '../routes';

import { basketReply, type Basket } from './baskets';

/** Each reply names the basket by a new id. */
const answer = ({ park, language, origin }: ParkCall, basket: Basket) =>
  withPictures(succeed(basketReply(basket, language, park.baskets.renew(basket))), origin);

const controller = 'POST /AppShop/AppShopBasket';

function isLoyal({ park, headers }: ParkCall) {
  const member = park.accounts.byToken(headers['logintoken']);
  return Boolean(member && hasZul(member, park.now()));
}

/** The ticket basket. A change without a basket id opens a new basket. */
export const basketRoutes: Record<string, Route> = {
  [`${controller}/ModifyBasket`]: (call) => {
    const { baskets } = call.park;
    const basket = baskets.find(call.headers['basketid']) ?? baskets.open();
    basket.isMember ??= isLoyal(call);
    const reason = baskets.modify(basket, call.body as ModifyBasketWire);
    return reason ? refuse(call, reason) : answer(call, basket);
  },
  [`${controller}/GetBasketById`]: (call) => {
    const { baskets, orders } = call.park;
    const basket = baskets.find(String(call.body['BasketId']));
    return basket && !orders.find(basket.id) ? answer(call, basket) : succeed();
  },
  [`${controller}/TryApplyMembershipDiscount`]: (call) => {
    const basket = call.park.baskets.find(call.headers['basketid']);
    const isMember = isLoyal(call);
    if (!basket || Boolean(basket.isMember) === isMember) return succeed();
    basket.isMember = isMember;
    return answer(call, basket);
  },
};
