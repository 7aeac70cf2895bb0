import { assembleInOrder } from '@/server/cache/assembleData';
import {
  date,
  flag,
  id,
  list,
  made,
  number,
  part,
  readList,
  recordOf,
  text,
  texts,
  toText,
} from '@/server/records/readers';

import type {
  ProductOptionWire,
  RelatedCategoryWire,
  ShopCarouselWire,
  ShopCategoryLinkWire,
  ShopCategoryWire,
  ShopUpsellRuleWire,
  UpsellHoursWire,
  UpsellPeriodWire,
} from './catalogueWire';

const readOption = recordOf<ProductOptionWire>()({
  optionTypeLabel: text('OptionTypeLabel'),
  optionAdultProductId: text('OptionAdultProductId'),
  optionChildProductId: text('OptionChildProductId'),
  optionChildProductLabel: text('OptionChildProductLabel'),
  optionAdultProductLabel: text('OptionAdultProductLabel'),
});

/** One kind of ticket with the product for adults and the one for children. */
export type ProductOption = ReturnType<typeof readOption>;

const readRelatedCategory = recordOf<RelatedCategoryWire>()({
  categoryId: text('RelatedCategoryId'),
  linkTitle: text('RelatedCategoryLinkTitle'),
  /** Server dates. */
  specificDates: texts('RelatedCategoryLinkDateSpecificDates'),
});

/** Another category that is offered too on some days. */
export type RelatedCategory = ReturnType<typeof readRelatedCategory>;

export const readCategory = recordOf<ShopCategoryWire>()({
  id: id('Id'),
  priceAdult: text('PriceAdult'),
  priceAdultLabel: text('PriceAdultLabel'),
  priceAdultBefore: text('PriceAdultBefore'),
  priceChild: text('PriceChild'),
  priceChildLabel: text('PriceChildLabel'),
  priceChildBefore: text('PriceChildBefore'),
  productDescription: text('ProductDescription'),
  productImage: text('ProductImage'),
  productInfoText: text('ProductInfoText'),
  productTitle: text('ProductTitle'),
  productOptions: list('ProductOptions', readOption),
  tileImage: text('TileImage'),
  tileSplash: text('TileSplash'),
  tileSubtitle: text('TileSubtitle'),
  tileTitle: text('TileTitle'),
  relatedCategory: part('RelatedCategory', readRelatedCategory),
});

/** A tile of the shop and the product page behind it. */
export type ShopCategory = ReturnType<typeof readCategory>;

export const readCategoryLink = recordOf<ShopCategoryLinkWire>()({
  id: id('Id'),
  /** A link that is opened instead of the categories. */
  categoryLink: text('CategoryLink'),
  categoryIds: made(({ CategoryLink, CategoryIds }: ShopCategoryLinkWire) =>
    CategoryLink ? undefined : readList(CategoryIds, toText),
  ),
  image: text('Image'),
  price: text('Price'),
  priceLabel: text('PriceLabel'),
  subtitle: text('Subtitle'),
  title: text('Title'),
  groupTitle: text('GroupTitle'),
  type: text('Type'),
  linkType: number('LinkType'),
});

/** A row on the first page of the shop. */
export type ShopCategoryLink = ReturnType<typeof readCategoryLink>;

/** What a row on the first page of the shop opens. */
export const ShopCategoryLinksLinkType = { Products: 0, Memberships: 1, SimpleLink: 2 } as const;

const tileFields = {
  id: id('Id'),
  tileImage: text('TileImage'),
  tilePrice: text('TilePrice'),
  tileTitle: text('TileTitle'),
};

const readLinkTile = recordOf<ShopCarouselWire>()({ ...tileFields, tileLink: text('TileLink') });

const pageFields = {
  productDescription: text('ProductDescription'),
  productImage: text('ProductImage'),
  productInfoText: text('ProductInfoText'),
  productOptions: list('ProductOptions', readOption),
  productTitle: text('ProductTitle'),
};

const readPageTile = recordOf<ShopCarouselWire>()({ ...tileFields, ...pageFields });

/** A tile in the carousel of the shop. It opens its link, or a product page like a category. */
export type ShopCarouselEntry = ReturnType<typeof readLinkTile> &
  Partial<ReturnType<typeof readPageTile>>;

/** Reads a tile that is stored on the phone. */
export const readTile = recordOf<ShopCarouselWire>()({
  ...tileFields,
  ...pageFields,
  tileLink: text('TileLink'),
});

const readHours = recordOf<UpsellHoursWire>()({
  label: text('Label'),
  /** "10:00-17:00" */
  time: text('Time'),
  /** 0 is Sunday. */
  weekDay: number('WeekDay'),
});

/** A period in which an offer is valid. */
const readPeriod = recordOf<UpsellPeriodWire>()({
  showOpeningHoursFrom: date('ShowOpeningHoursFrom'),
  showOpeningHoursTo: date('ShowOpeningHoursTo'),
  /** The offer is valid between these two dates. */
  openingHoursValidFrom: date('OpeningHoursValidFrom'),
  openingHoursValidTo: date('OpeningHoursValidTo'),
  title: text('Title'),
  periodText: text('PeriodText'),
  link: text('Link'),
  comment: text('Comment'),
  openingHourList: list('OpeningHourList', readHours),
});

export const readUpsellRule = recordOf<ShopUpsellRuleWire>()({
  id: id('Id'),
  fromProductId: text('FromProductId'),
  toProductId: text('ToProductId'),
  splashText: text('SplashText'),
  description: text('Description'),
  isSubscriptionUpgrade: flag('IsSubscriptionUpgrade'),
  periods: list('Periods', readPeriod),
});

/** A better product that is offered instead of the chosen one. */
export type ShopUpsellRule = ReturnType<typeof readUpsellRule>;

export const assembleShopCategories = assembleInOrder(readCategory);
export const assembleShopCategoryLink = assembleInOrder(readCategoryLink);
export const assembleShopCarousel = assembleInOrder(
  (wire: ShopCarouselWire): ShopCarouselEntry =>
    wire.TileLink ? readLinkTile(wire) : readPageTile(wire),
);
export const assembleShopUpsellRules = assembleInOrder(readUpsellRule);
