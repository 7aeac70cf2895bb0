import type { Sent } from '@/server/records/sent';

/** One kind of season card in the basket. Kinds that were not chosen have quantity 0. */
export type MembershipQuantityWire = Sent<{
  ProductId: string;
  Quantity: number;
  /** HTML. */
  ProductPriceExplanationMonthly: string;
  /** HTML. */
  ProductPriceExplanationYearly: string;
  HasFuturePriceChangeMonthly: boolean;
  HasFuturePriceChangeYearly: boolean;
}>;

/** The season-card basket. */
export type MembershipBasketWire = Sent<{
  EncryptedId: string;
  ProductQuantities: MembershipQuantityWire[];
  TotalPrice: number;
  TotalPriceCurrency: string;
  PaymentSummary: unknown;
  /** 1 is monthly payment, any other value yearly. */
  SubscriptionPeriodSelectorValue: number;
  SubscriptionValidFromSelectorValue: number;
  /** A server date. */
  ValidFromDate: string;
  CardTypeSelectorValue: unknown;
  SubscriptionStartDateAnalytics: string;
}>;

export type SelectorOptionWire = Sent<{ Value: number; Title: string }>;

/** The reply to every request about the season-card basket. A new basket comes with the options. */
export type MembershipBasketReplyWire = Sent<{
  Basket: MembershipBasketWire;
  CardTypeSelectorOptions: SelectorOptionWire[];
  SubscriptionPeriodSelectorOptions: SelectorOptionWire[];
  SubscriptionValidFromSelectorOptions: SelectorOptionWire[];
}>;

/** The totals of a basket at checkout. */
export type MembershipMiniBasketWire = Sent<{
  /** The price of one payment, for a month or a year. */
  TotalPriceWithDiscount: number | string;
  TotalTaxWithDiscount: number | string;
  TotalDiscount: number | string;
  TotalDiscountPoints: number | string;
  SubscriptionPaymentSummaryLabel: string;
  SubscriptionPaymentSummaryPrice: string;
  SubscriptionHasBindingPeriod: boolean;
  /** The server spells this name wrong. */
  SubscruptionBindingPeriodLabel: string;
  SubscriptionBindingPeriodPrice: string;
}>;

/** The basket with the user's changes, as the app sends it to the server. */
export type MembershipBasketDto = {
  ProductQuantities?: { ProductId: string; Quantity: number }[];
  SubscriptionPeriodSelectorValue?: number;
  SubscriptionValidFromSelectorValue?: number;
  CardTypeSelectorValue?: unknown;
};
