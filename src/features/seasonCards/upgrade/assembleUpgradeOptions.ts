import { assembleRecords } from '@/server/cache/assembleData';
import { flag, id, list, number, price, recordOf, text, texts } from '@/server/records/readers';

import type {
  MembershipUpgradeOptionWire,
  UpgradeBasketWire,
  UpgradeEntryWire,
} from './upgradeWire';

export const readUpgradeOption = recordOf<MembershipUpgradeOptionWire>()({
  id: id('Id'),
  /** The product that is bought for this upgrade. */
  productId: text('ProductId', ''),
  /** The kinds of card that can be upgraded to it. */
  upgradeFromKinds: texts('UpgradeFromKinds'),
  productName: text('ProductName'),
  benefits: texts('Benefits'),
  priceLabel: text('PriceLabel'),
  normalPriceLabel: text('NormalPriceLabel'),
  image: text('Picture'),
  sortOrder: number('SortOrder', 0),
  splashText: text('SplashText'),
  legalSummary: text('LegalSummary'),
  isRecommended: flag('IsRecommended'),
  upgradeKindType: text('UpgradeKindType'),
});

/** A season card to which other cards can be upgraded. */
export type MembershipUpgradeOption = ReturnType<typeof readUpgradeOption>;

export const assembleMembershipUpgradeOptions = assembleRecords(readUpgradeOption);

const readEntry = recordOf<UpgradeEntryWire>()({
  Picture: text('Picture'),
  ProductName: text('ProductName'),
  UpgradeProductId: text('UpgradeProductId', ''),
});

export const assembleUpgradeBasket = recordOf<UpgradeBasketWire>()({
  EncryptedId: text('EncryptedId', ''),
  /** In kroner. */
  Price: price('Price'),
  Entries: list('Entries', readEntry),
});

/** The basket of one upgrade. */
export type UpgradeBasket = ReturnType<typeof assembleUpgradeBasket>;
