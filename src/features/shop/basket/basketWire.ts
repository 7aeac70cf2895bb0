import type { ShopPriceWire } from '@/features/park/products/catalogueWire';
import type { Sent } from '@/server/records/sent';

import type { BasketActionType, BasketItemWire } from './basketItem';

/** One product in the basket. Tickets for different days are different lines. */
export type OrderLineWire = Sent<{
  EncryptedId: string;
  /** Without braces, in upper or lower case. */
  ProductId: string;
  Quantity: number;
  /** A server date. */
  Date: string;
  Position: number;
  /** "2026-07-24" */
  SpecificValue: string;
}>;

export type DiscountOrderLineWire = Sent<{
  Id: string;
  Name: string;
  Quantity: number;
  PricePerQuantity: number;
  ProductImage: string;
}>;

export type BasketWire = Sent<{
  EncryptedId: string;
  OrderLines: OrderLineWire[];
  DiscountOrderLines: DiscountOrderLineWire[];
  TotalPrice: number;
  TotalPriceWithDiscount: number;
  TotalDiscount: number;
  TotalTax: number;
}>;

/** The reply to every request about the ticket basket. Without `Basket` nothing has changed. */
export type BasketReplyWire = Sent<{
  Basket: BasketWire;
  ProductPrices: Sent<{ Prices: ShopPriceWire[] }>;
}>;

/** The body of a request that changes the basket. */
export type ModifyBasketWire = {
  Modifications: { Type: BasketActionType; Values: BasketItemWire }[];
};
