import type { UpgradeBasketWire } from '../../src/features/seasonCards/upgrade/upgradeWire';
import { withPictures } from '../answers';
import { contentId } from '../content/contentId';
import { pictureAddress } from '../content/page';
import { passRowOf } from '../content/passInfo';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';
import { totalOf } from '../shop/baskets';
import { upgradeRows } from '../shop/upgradeRows';

import { changePass, findPass } from './changePass';
import { forMembers, refuse, succeed } from './controllerAnswers';
import { subscription } from './seasonCards';
import { setPayment } from './setPayment';

const notOffered: Both = {
  da: 'Kortet kan ikke opgraderes sådan. Måske er det allerede opgraderet.',
  en: 'The card can’t be upgraded like this. Maybe it has been upgraded already.',
};

/** An upgrade is paid for a year. */
const MONTHS_PAID = 12;

/** Upgrades of season cards. */
export const upgradeRoutes: Record<string, Route> = {
  'POST /MitVelora/AppShopMembershipUpgrade/SelectUpgradeOption': forMembers((call, member) => {
    const { VisualId, UpgradeProductId } = call.body;
    const row = upgradeRows.find(({ name }) => contentId(`product-${name}`) === UpgradeProductId);
    const pass = findPass(member, String(VisualId));
    const card = row && passRowOf(row.to);
    if (!row || !card || pass?.Kind !== row.from) return refuse(call, notOffered);

    const basket = call.park.baskets.open();
    const { title, picture } = card;
    const product = { name: row.name, plu: '', title, price: row.price, picture, label: title };
    basket.lines = [{ id: `line-${row.name}`, product, quantity: 1 }];
    basket.renews = true;
    basket.deliver = () => ({
      arrive(buyer) {
        const now = call.park.now();
        const { ValidUntil, MembershipDetails } = subscription(now, now, MONTHS_PAID);
        changePass(buyer, pass.VisualId, (old) => ({
          ...old,
          Kind: row.to,
          ValidUntil,
          MembershipDetails: { ...old.MembershipDetails, ...MembershipDetails },
        }));
        setPayment(buyer, pass.VisualId, now, basket.paidWith);
      },
    });
    const reply: UpgradeBasketWire = {
      EncryptedId: basket.id,
      Price: totalOf(basket),
      Entries: [
        {
          Picture: pictureAddress(picture),
          ProductName: title[call.language],
          UpgradeProductId: String(UpgradeProductId),
        },
      ],
    };
    return withPictures(succeed(reply), call.origin);
  }),
};
