import type { Sent } from '@/server/records/sent';

/** A product of the shop, list "shopMenuProducts". Dates are server dates, ids stand in braces. */
export type ShopProductWire = Sent<{
  Id: string;
  Title: string;
  Subtitle: string;
  /** The product's line in the basket; "{date}" stands for the chosen day. */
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
  /** "17:00": on the days of `CutoffDates` nothing is sold for the day itself after this time. */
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

/** What a tile of the shop and the page behind it say, list "shopCategories". Prices are texts. */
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
  /** Offered beside this one on some days. */
  RelatedCategory: RelatedCategoryWire;
}>;

/** A line of the shop's front, list "shopCategoryLinks": it leads to categories or follows a link. */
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

/** A tile of the front's carousel, list "shopCarousel": it follows a link or is a page of its own. */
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

/** The times of one weekday; 0 is Sunday. */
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

/** A better product that is offered in place of the chosen one, list "shopUpsellRules". */
export type ShopUpsellRuleWire = Sent<{
  Id: string;
  FromProductId: string;
  ToProductId: string;
  SplashText: string;
  /** HTML. */
  Description: string;
  IsSubscriptionUpgrade: boolean;
  /** Without any the offer always holds. */
  Periods: UpsellPeriodWire[];
}>;

/** List "shopPrices", and the prices that come with every basket. */
export type ShopPriceWire = Sent<{
  Id: string;
  ProductId: string;
  PriceWithDiscount: number;
  DiscountValue: number;
  DiscountType: string | number;
  DiscountTypeValue: number;
}>;
