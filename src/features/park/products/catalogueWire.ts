import type { Sent } from '@/server/records/sent';

/** A product of the shop, list "shopMenuProducts". Dates are server dates, ids have braces. */
export type ShopProductWire = Sent<{
  Id: string;
  Title: string;
  Subtitle: string;
  /** The text in the basket. "{date}" is replaced by the chosen day. */
  BasketLabel: string;
  Plu: string;
  ImageUrl: string;
  RedeemableDates: string[];
  SpecificDate: boolean;
  StartDayOffset: number;
  MaxBuyCount: number;
  MinBuyCount: number;
  IsRidePhotoProduct: boolean;
  /** HTML. */
  UsageDisclaimer: string;
  /** HTML. */
  UsageDescription: string;
  RideId: string;
  EntitlementTitle: string;
  EntitlementTileSubtitle: string;
  /** "17:00": tickets for a day in `CutoffDates` are not sold after this time of that day. */
  CutoffTime: string;
  CutoffDates: string[];
}>;

/** A season card that can be bought, list "shopMenuMemberships". */
export type MembershipProductWire = Sent<{
  Id: string;
  MonthlyProductId: string;
  YearlyProductId: string;
  Kicker: string;
  /** HTML. */
  MonthlyProductDescription: string;
  /** HTML. */
  YearlyProductDescription: string;
  FuturePriceExplanationMonth: string;
  FuturePriceExplanationYear: string;
  KindType: string;
  Title: string;
  Description: string;
  Plu: string;
  FeatureType: string | number;
  ImageUrl: string;
  IsPopular: boolean;
  RelatedProductIds: string[];
  ProductAttributes: string[];
  RedeemableDates: string[];
  SpecificDate: boolean;
  StartDayOffset: number;
  MaxBuyCount: number;
  IsRidePhotoProduct: boolean;
}>;

/** Products that are offered together, list "shopMenuConcepts". */
export type ShopConceptWire = Sent<{
  Id: string;
  ConceptType: string;
  ImageUrl: string;
  ProductIds: string[];
  FeatureProductIds: string[];
  IsPopular: boolean;
  KidProductIds: string[];
  FeaturedKidProductIds: string[];
}>;

/** List "shopMenuItems". */
export type ShopMenuItemWire = Sent<{
  Id: string;
  ProductId: string;
  MenuSection: string;
  Title: string;
  Subtitle: string;
  ConceptId: string;
}>;

/** One kind of ticket with the product for adults and the one for children. */
export type ProductOptionWire = Sent<{
  OptionTypeLabel: string;
  OptionAdultProductId: string;
  OptionChildProductId: string;
  OptionAdultProductLabel: string;
  OptionChildProductLabel: string;
}>;

export type RelatedCategoryWire = Sent<{
  RelatedCategoryId: string;
  RelatedCategoryLinkTitle: string;
  RelatedCategoryLinkDateSpecificDates: string[];
}>;

/** A tile of the shop and the page that it opens, list "shopCategories". Prices are texts. */
export type ShopCategoryWire = Sent<{
  Id: string;
  PriceAdult: string;
  PriceAdultLabel: string;
  PriceAdultBefore: string;
  PriceChild: string;
  PriceChildLabel: string;
  PriceChildBefore: string;
  /** HTML. */
  ProductDescription: string;
  ProductImage: string;
  /** HTML. */
  ProductInfoText: string;
  ProductTitle: string;
  ProductOptions: ProductOptionWire[];
  TileImage: string;
  TileSplash: string;
  /** HTML. */
  TileSubtitle: string;
  TileTitle: string;
  /** Another category that is offered too on some days. */
  RelatedCategory: RelatedCategoryWire;
}>;

/** A row on the first page of the shop, list "shopCategoryLinks". Opens categories or a link. */
export type ShopCategoryLinkWire = Sent<{
  Id: string;
  CategoryLink: string;
  CategoryIds: string[];
  Image: string;
  Price: string;
  PriceLabel: string;
  Subtitle: string;
  Title: string;
  GroupTitle: string;
  Type: string | number;
  /** See `ShopCategoryLinksLinkType`. */
  LinkType: number;
}>;

/** A tile in the carousel of the shop, list "shopCarousel". Opens its link or its own page. */
export type ShopCarouselWire = Sent<{
  Id: string;
  TileImage: string;
  TilePrice: string;
  TileTitle: string;
  TileLink: string;
  ProductDescription: string;
  ProductImage: string;
  ProductInfoText: string;
  ProductOptions: ProductOptionWire[];
  ProductTitle: string;
}>;

/** The opening hours of one weekday. 0 is Sunday. */
export type UpsellHoursWire = Sent<{
  Label: string;
  /** "10:00-17:00" */
  Time: string;
  WeekDay: number;
}>;

export type UpsellPeriodWire = Sent<{
  ShowOpeningHoursFrom: string;
  ShowOpeningHoursTo: string;
  OpeningHoursValidFrom: string;
  OpeningHoursValidTo: string;
  Title: string;
  PeriodText: string;
  Link: string;
  Comment: string;
  OpeningHourList: UpsellHoursWire[];
}>;

/** A better product that is offered instead of the chosen one, list "shopUpsellRules". */
export type ShopUpsellRuleWire = Sent<{
  Id: string;
  FromProductId: string;
  ToProductId: string;
  SplashText: string;
  /** HTML. */
  Description: string;
  IsSubscriptionUpgrade: boolean;
  /** An offer without periods is always valid. */
  Periods: UpsellPeriodWire[];
}>;

/** A price in the list "shopPrices" or in the reply with a basket. */
export type ShopPriceWire = Sent<{
  Id: string;
  ProductId: string;
  PriceWithDiscount: number;
  DiscountValue: number;
  DiscountType: string | number;
  DiscountTypeValue: number;
}>;
