import type { Sent } from '@/server/records/sent';

/** One season card of the shop in the basket, also where none of it was chosen. */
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

/** The basket of season cards as the server tells it. */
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
  CardTypeSelectorValue: number;
  SubscriptionStartDateAnalytics: string;
}>;

export type SelectorOptionWire = Sent<{ Value: number; Title: string }>;

/** What every call about the season cards' basket gives; the options come with a new one. */
export type MembershipBasketReplyWire = Sent<{
  Basket: MembershipBasketWire;
  CardTypeSelectorOptions: SelectorOptionWire[];
  SubscriptionPeriodSelectorOptions: SelectorOptionWire[];
  SubscriptionValidFromSelectorOptions: SelectorOptionWire[];
}>;

/** What a basket costs at checkout. */
export type MembershipMiniBasketWire = Sent<{
  /** One payment: a month's or a year's. */
  TotalPriceWithDiscount: number | string;
  TotalTaxWithDiscount: number | string;
  TotalDiscount: number | string;
  TotalDiscountPoints: number | string;
  SubscriptionPaymentSummaryLabel: string;
  SubscriptionPaymentSummaryPrice: string;
  SubscriptionHasBindingPeriod: boolean;
  /** The server spells it so. */
  SubscruptionBindingPeriodLabel: string;
  SubscriptionBindingPeriodPrice: string;
}>;

/** The basket as the app sends it back to have it changed. */
export type MembershipBasketDto = {
  ProductQuantities?: { ProductId: string; Quantity: number }[];
  SubscriptionPeriodSelectorValue?: number;
  SubscriptionValidFromSelectorValue?: number;
  CardTypeSelectorValue?: number;
};
