import type { ShopPriceWire } from '@/features/shop/catalogue/catalogueWire';

import type { BasketActionType, BasketItemWire } from './basketItem';

/** One product in the basket; another day of the same product is another line. */
export type OrderLineWire = {
  EncryptedId: string;
  /** In any case, without braces. */
  ProductId: string;
  Quantity: number;
  /** A server date. */
  Date?: string | null;
  Position?: number;
  /** "2026-07-24" */
  SpecificValue?: string;
};

export type DiscountOrderLineWire = {
  Id: string;
  Name?: string;
  Quantity: number;
  PricePerQuantity: number;
  ProductImage?: string;
};

type BasketWire = {
  EncryptedId: string;
  OrderLines?: OrderLineWire[] | null;
  DiscountOrderLines?: DiscountOrderLineWire[] | null;
  TotalPrice?: number;
  TotalPriceWithDiscount?: number;
  TotalDiscount?: number;
  TotalTax?: number;
};

/** What every call about the ticket basket gives; without a basket nothing has changed. */
export type BasketReplyWire = {
  Basket?: BasketWire | null;
  ProductPrices?: { Prices?: ShopPriceWire[] | null } | null;
};

/** The body of a change. */
export type ModifyBasketWire = {
  Modifications: { Type: BasketActionType; Values: BasketItemWire }[];
};
