import type {
  ScanRidePhotoWire,
  ScanTourPassWire,
} from '../../src/features/ridephotos/photos/ridePhotoWire';
import type { EntitlementOptionsWire } from '../../src/features/shop/tourpassUpgrade/tourpassUpgradeWire';
import { forMembers, refuse, succeed } from '../accounts/controllerAnswers';
import type { Member } from '../accounts/members';
import { withPictures } from '../answers';
import { contentId } from '../content/contentId';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';
import { basketReply } from '../shop/baskets';
import type { Orders } from '../shop/orders';
import { productRows, type ProductRow } from '../shop/productRows';

import { refusedCodes } from './ridePhotoRows';

const unknownPhoto: Both = { da: 'Det foto kender vi ikke.', en: 'We don’t know that photo.' };
const unknownPass: Both = { da: 'Det turpas kender vi ikke.', en: 'We don’t know that ride pass.' };

/** The upgrades of a tour pass. */
const upgrades = productRows.filter(({ upgradeNote }) => upgradeNote);

type Wristband = {
  /** The upgrades that exist for it. */
  upgrades: ProductRow[];
  /** The number of the tour pass or season card. */
  pass?: string;
};

/** By the code on the wristband. The second already has all upgrades; the others are Signe's. */
const wristbands: Partial<Record<string, Wristband>> = {
  '300700003113000018': { upgrades, pass: '300700003113' },
  '300700003113000026': { upgrades: [] },
  '300700003113000042': { upgrades, pass: '400700006128' },
};

/** The number of a tour pass or season card, from that number or the code on its wristband. */
const passNumber = (code: string) => wristbands[code]?.pass ?? code;

/** The upgrades that can still be bought. The wristband may belong to nobody's account. */
function upgradesFor(code: string, { profile }: Member, orders: Orders) {
  const { Passes = [], Tickets = [] } = profile.PrimaryContact ?? {};
  const tourPasses = Tickets.filter(({ DisplayGroup }) => DisplayGroup === 'TourPass');
  const number = passNumber(code);
  const pass = [...Passes, ...tourPasses].find(({ VisualId }) => VisualId === number);
  const possible = wristbands[code]?.upgrades ?? (pass && upgrades);
  const bought = orders.all().flatMap(({ basket }) => basket.lines);
  return possible?.filter(
    (upgrade) =>
      !pass?.AppliedEntitlements?.includes(upgrade.plu) &&
      !bought.some(({ product, upgradedPass }) => product === upgrade && upgradedPass === number),
  );
}

const photos = 'POST /AppShop/AppRidePhoto';
const entitlements = 'POST /AppShop/AppShopEntitlement';

/** Ride photos and upgrades of tour passes. */
export const ridePhotoRoutes: Record<string, Route> = {
  [`${photos}/GetRidePhotoData`]: forMembers(({ park, language, origin }, member) =>
    withPictures(succeed(park.ridePhotos.of(member, language)), origin),
  ),
  [`${photos}/ScanRidePhoto`]: forMembers((call, member) => {
    const code = String(call.body['imageCode']);
    const refused = refusedCodes[code];
    if (refused) return refuse(call, refused.reason, refused.errorCode);
    const photo = call.park.ridePhotos.claim(member, code, call.language);
    if (!photo) return refuse(call, unknownPhoto, 1201);
    const reply: ScanRidePhotoWire = { RidePhotoImage: photo };
    return withPictures(succeed(reply), call.origin);
  }),
  [`${photos}/RegisterFreePhotoPurchaseProduct`]: forMembers(({ park, body }, member) => {
    const pass = park.ridePhotos.addPass(member, String(body['Id']));
    const reply: ScanTourPassWire = { FreePhotoPurchaseProduct: pass };
    return succeed(reply);
  }),
  [`${photos}/CreateRidePhotoBasket`]: forMembers((call, member) => {
    const { baskets, ridePhotos } = call.park;
    const basket = baskets.open();
    baskets.put(basket, contentId('ride-photo'), 1);
    basket.deliver = () => {
      ridePhotos.buy(member, String(call.body['imageCode']));
      return {};
    };
    return succeed(basketReply(basket, call.language));
  }),
  [`${entitlements}/GetApplicableEntitlementOptions`]: forMembers((call, member) => {
    const options = upgradesFor(String(call.body['VisualId']), member, call.park.orders);
    if (!options) return refuse(call, unknownPass);
    const reply: EntitlementOptionsWire = {
      EntitlementProductIds: options.map(({ name }) => contentId(name)),
    };
    return succeed(reply);
  }),
  [`${entitlements}/AddEntitlementToBasket`]: forMembers((call) => {
    const { baskets } = call.park;
    const basket = baskets.find(call.headers['basketid']) ?? baskets.open();
    const pass = passNumber(String(call.body['VisualId']));
    const reason = baskets.put(basket, String(call.body['EntitlementProductId']), 1, pass);
    return reason ? refuse(call, reason) : succeed(basketReply(basket, call.language));
  }),
};
