import { parseDate } from '@/core/time/dates';
import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { Assembled } from './assembled';
import type {
  ProductOptionWire,
  ShopCarouselWire,
  ShopCategoryLinkWire,
  ShopCategoryWire,
  ShopUpsellRuleWire,
  UpsellPeriodWire,
} from './catalogueWire';

const toOption = (wire: ProductOptionWire) => ({
  optionTypeLabel: wire.OptionTypeLabel,
  optionAdultProductId: wire.OptionAdultProductId,
  optionChildProductId: wire.OptionChildProductId,
  optionChildProductLabel: wire.OptionChildProductLabel,
  optionAdultProductLabel: wire.OptionAdultProductLabel,
});

/** One kind of ticket with the product for adults and the one for children. */
export type ProductOption = Assembled<typeof toOption>;

const toOptions = (options: ProductOptionWire[] | null | undefined) =>
  (options ?? []).map(toOption);

const toRelatedCategory = (wire: NonNullable<ShopCategoryWire['RelatedCategory']>) => ({
  categoryId: wire.RelatedCategoryId,
  linkTitle: wire.RelatedCategoryLinkTitle,
  /** Server dates. */
  specificDates: wire.RelatedCategoryLinkDateSpecificDates ?? [],
});

/** Offered beside a category on some days. */
export type RelatedCategory = Assembled<typeof toRelatedCategory>;

const toCategory = (wire: ShopCategoryWire) => ({
  id: wire.Id,
  priceAdult: wire.PriceAdult,
  priceAdultLabel: wire.PriceAdultLabel,
  priceAdultBefore: wire.PriceAdultBefore,
  priceChild: wire.PriceChild,
  priceChildLabel: wire.PriceChildLabel,
  priceChildBefore: wire.PriceChildBefore,
  productDescription: wire.ProductDescription,
  productImage: wire.ProductImage,
  productInfoText: wire.ProductInfoText,
  productTitle: wire.ProductTitle,
  productOptions: toOptions(wire.ProductOptions),
  tileImage: wire.TileImage,
  tileSplash: wire.TileSplash,
  tileSubtitle: wire.TileSubtitle,
  tileTitle: wire.TileTitle,
  relatedCategory: wire.RelatedCategory ? toRelatedCategory(wire.RelatedCategory) : undefined,
});

/** A tile of the shop and the product page behind it. */
export type ShopCategory = Assembled<typeof toCategory>;

const toCategoryLink = (wire: ShopCategoryLinkWire) => ({
  id: wire.Id,
  /** Opened in place of any categories. */
  categoryLink: wire.CategoryLink || undefined,
  categoryIds: wire.CategoryLink ? undefined : (wire.CategoryIds ?? []),
  image: wire.Image,
  price: wire.Price,
  priceLabel: wire.PriceLabel,
  subtitle: wire.Subtitle,
  title: wire.Title,
  groupTitle: wire.GroupTitle,
  type: wire.Type,
  linkType: wire.LinkType,
});

/** A line of the shop's front. */
export type ShopCategoryLink = Assembled<typeof toCategoryLink>;

/** What a line of the shop's front leads to. */
export const ShopCategoryLinksLinkType = { Products: 0, Memberships: 1, SimpleLink: 2 } as const;

type PageFields = Pick<ShopCategory, 'productDescription' | 'productImage' | 'productInfoText'> &
  Pick<ShopCategory, 'productOptions' | 'productTitle'>;

/** A tile of the front's carousel: it follows its link, or is a product page like a category. */
export type ShopCarouselEntry = {
  id: string;
  tileImage?: string;
  tilePrice?: string;
  tileTitle?: string;
  tileLink?: string;
} & Partial<PageFields>;

function toCarouselEntry(wire: ShopCarouselWire): ShopCarouselEntry {
  const tile = {
    id: wire.Id,
    tileImage: wire.TileImage,
    tilePrice: wire.TilePrice,
    tileTitle: wire.TileTitle,
  };
  if (wire.TileLink) return { ...tile, tileLink: wire.TileLink };
  return {
    ...tile,
    productDescription: wire.ProductDescription,
    productImage: wire.ProductImage,
    productInfoText: wire.ProductInfoText,
    productOptions: toOptions(wire.ProductOptions),
    productTitle: wire.ProductTitle,
  };
}

const toTime = (date: string | undefined) => parseDate(date)?.getTime() ?? null;

const toPeriod = (wire: UpsellPeriodWire) => ({
  showOpeningHoursFrom: toTime(wire.ShowOpeningHoursFrom),
  showOpeningHoursTo: toTime(wire.ShowOpeningHoursTo),
  /** The offer holds between these two. */
  openingHoursValidFrom: toTime(wire.OpeningHoursValidFrom),
  openingHoursValidTo: toTime(wire.OpeningHoursValidTo),
  title: wire.Title,
  periodText: wire.PeriodText,
  link: wire.Link,
  comment: wire.Comment,
  openingHourList: (wire.OpeningHourList ?? []).map(({ Label, Time, WeekDay }) => ({
    label: Label,
    /** "10:00-17:00" */
    time: Time,
    /** 0 is Sunday. */
    weekDay: WeekDay,
  })),
});

/** When an offer holds. */
type UpsellPeriod = Assembled<typeof toPeriod>;

const toUpsellRule = (wire: ShopUpsellRuleWire) => ({
  id: wire.Id,
  fromProductId: wire.FromProductId,
  toProductId: wire.ToProductId,
  splashText: wire.SplashText,
  description: wire.Description,
  isSubscriptionUpgrade: wire.IsSubscriptionUpgrade,
  periods: (wire.Periods ?? []).map(toPeriod) as UpsellPeriod[],
});

/** A better product that is offered in place of the chosen one. */
export type ShopUpsellRule = Assembled<typeof toUpsellRule>;

/** Nothing in these lists is the phone's own: every record is built anew. */
const assembleAnew =
  <Wire extends { Id: string }, Item extends { id: string }>(toItem: (wire: Wire) => Item) =>
  (answer: ListWire<Wire>) =>
    assembleData<Wire, Item>(answer, [], (_, wire) => toItem(wire));

export const assembleShopCategories = assembleAnew(toCategory);
export const assembleShopCategoryLink = assembleAnew(toCategoryLink);
export const assembleShopCarousel = assembleAnew(toCarouselEntry);
export const assembleShopUpsellRules = assembleAnew(toUpsellRule);
