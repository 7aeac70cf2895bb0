import type { UpgradeBasketWire } from '../../src/features/seasonCards/upgrade/upgradeWire';
import { withPictures } from '../answers';
import { contentId } from '../content/contentId';
import { pictureAddress } from '../content/page';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';
import { totalOf } from '../shop/baskets';
import { passRowOf, upgradeRows } from '../shop/upgradeRows';

import { changePass, passesOf } from './changePass';
import { forMembers, refuse, succeed } from './controllerAnswers';

const notOffered: Both = {
  da: 'Det kort kan ikke opgraderes sådan.',
  en: 'That card can’t be upgraded like this.',
};

/** Upgrades of season cards. */
export const upgradeRoutes: Record<string, Route> = {
  'POST /MitVelora/AppShopMembershipUpgrade/SelectUpgradeOption': forMembers((call, member) => {
    const { VisualId, UpgradeProductId } = call.body;
    const row = upgradeRows.find(({ name }) => contentId(`product-${name}`) === UpgradeProductId);
    const pass = passesOf(member).find((one) => one.VisualId === VisualId);
    const card = row && passRowOf(row.to);
    if (!row || !card || pass?.Kind !== row.from) return refuse(call, notOffered);

    const basket = call.park.baskets.open();
    const { title, picture } = card;
    const product = { name: row.name, plu: '', title, price: row.price, picture, label: title };
    basket.lines = [{ id: `line-${row.name}`, product, quantity: 1 }];
    basket.deliver = () => ({
      arrive: (buyer) =>
        changePass(buyer, pass.VisualId, (old) => ({
          ...old,
          Kind: row.to,
          KindType: row.kindType,
          PassType: title.da,
          AppBarcodeImageType: row.face,
          MembershipDetails: {
            ...old.MembershipDetails,
            RecommendedActionSale: 0,
            UserIsSubscriber: true,
          },
        })),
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
