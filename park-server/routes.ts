import { accountRoutes } from './accounts/accountRoutes';
import { cardRoutes } from './accounts/cardRoutes';
import { holderRoutes } from './accounts/holderRoutes';
import { loginRoutes } from './accounts/loginRoutes';
import { phoneRoutes } from './accounts/phoneRoutes';
import { subscriptionRoutes } from './accounts/subscriptionRoutes';
import { ticketRoutes } from './accounts/ticketRoutes';
import { upgradeRoutes } from './accounts/upgradeRoutes';
import { dataRoutes } from './content/dataRoutes';
import { tableRoutes } from './content/tableRoutes';
import { controlRoutes } from './controlRoutes';
import type { ParkCall } from './createPark';
import { loyaltyRoutes } from './loyalty/loyaltyRoutes';
import { pageRoutes } from './pageRoutes';
import type { ParkAnswer } from './parkTypes';
import { pictureRoutes } from './pictures/pictureRoutes';
import { ridePhotoRoutes } from './ridePhotos/ridePhotoRoutes';
import { basketRoutes } from './shop/basketRoutes';
import { checkoutRoutes } from './shop/checkoutRoutes';
import { paymentPages } from './shop/paymentPages';
import { seasonCardRoutes } from './shop/seasonCardRoutes';

export type Route = (call: ParkCall) => ParkAnswer | Promise<ParkAnswer>;

/** The routes by method and path in lower case. A path that ends in `/` is for all paths below it. */
const routes: Record<string, Route> = Object.fromEntries(
  Object.entries({
    ...dataRoutes,
    ...loginRoutes,
    ...accountRoutes,
    ...cardRoutes,
    ...ticketRoutes,
    ...holderRoutes,
    ...phoneRoutes,
    ...loyaltyRoutes,
    ...pictureRoutes,
    ...pageRoutes,
    ...basketRoutes,
    ...checkoutRoutes,
    ...seasonCardRoutes,
    ...subscriptionRoutes,
    ...upgradeRoutes,
    ...paymentPages,
    ...tableRoutes,
    ...ridePhotoRoutes,
    ...controlRoutes,
  }).map(([name, route]) => [name.toLowerCase(), route]),
);

/** Ignores upper and lower case, because the app is not consistent. */
export function findRoute(method: string, path: string): Route | undefined {
  const name = `${method} ${path}`.toLowerCase();
  const folder = name.slice(0, name.indexOf('/', name.indexOf('/') + 1) + 1);
  const find = (key: string) => (Object.hasOwn(routes, key) ? routes[key] : undefined);
  return find(name) ?? find(folder);
}
