import type { MembershipUpgradeOptionWire } from '../../src/features/seasonCards/upgrade/upgradeWire';
import { contentId } from '../content/contentId';
import type { Asked } from '../content/dataLists';
import { pictureAddress } from '../content/page';
import { passRowOf } from '../content/passInfo';
import type { Both } from '../parkTypes';
import { priceText } from '../wording';

type UpgradeRow = {
  name: string;
  /** The kinds of the old and of the new card. */
  from: string;
  to: string;
  /** The price for the first year, in kroner. */
  price: number;
  splash: Both;
  legal: Both;
};

const firstYear: Both = {
  da: 'Særpris det første år. Derefter normalpris, til du siger stop.',
  en: 'A special price for the first year. Then the normal price, until you cancel.',
};
const everyYear: Both = {
  da: 'Samme pris hvert år, til du siger stop.',
  en: 'The same price every year, until you cancel.',
};

/** The upgrades that the park offers for season cards. */
export const upgradeRows: readonly UpgradeRow[] = [
  {
    name: 'upgrade-plain-to-silver',
    from: 'VC',
    to: 'SC',
    price: 449,
    splash: { da: 'Spar 200 kr.', en: 'Save DKK 200' },
    legal: firstYear,
  },
  {
    name: 'upgrade-plain-to-gold',
    from: 'VC',
    to: 'GC',
    price: 995,
    splash: {
      da: 'Spar 300 kr., og få turfotos fra hele sommeren',
      en: 'Save DKK 300, and get your ride photos of the whole summer',
    },
    legal: firstYear,
  },
  {
    name: 'upgrade-silver-renewed',
    from: 'SC',
    to: 'SC',
    price: 649,
    splash: { da: 'Fornyes automatisk', en: 'Renews automatically' },
    legal: everyYear,
  },
  {
    name: 'upgrade-silver-to-gold',
    from: 'SC',
    to: 'GC',
    price: 1095,
    splash: { da: 'Spar 200 kr.', en: 'Save DKK 200' },
    legal: firstYear,
  },
];

export const membershipUpgradeOptions = ({ language }: Asked): MembershipUpgradeOptionWire[] =>
  upgradeRows.map((row, index) => {
    const card = passRowOf(row.to);
    return {
      Id: contentId(row.name),
      ProductId: contentId(`product-${row.name}`),
      UpgradeFromKinds: [row.from],
      ProductName: card?.title[language],
      Benefits: card?.perks[language],
      PriceLabel: priceText(row.price, language),
      NormalPriceLabel: priceText(card?.price ?? 0, language),
      Picture: pictureAddress(card?.picture ?? 'season-card'),
      SortOrder: index,
      SplashText: row.splash[language],
      LegalSummary: row.legal[language],
      IsRecommended: row.to === 'GC',
      UpgradeKindType: card?.kindType,
    };
  });
