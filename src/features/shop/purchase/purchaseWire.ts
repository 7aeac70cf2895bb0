import type { Sent } from '@/server/records/sent';

import type { PlaceOrderStatus } from './purchaseContexts';

/** A saved payment card, in every list "CreditCards". */
export type CreditCardWire = Sent<{
  Id: string;
  CanQuickPurchase: boolean;
  Expired: boolean;
  ExpiresSoon: boolean;
  ExpiryText: string;
  IsRemovable: boolean;
  MaskedPan: string;
  TypeImage: string;
  TypeName: string;
}>;

/** One bought item. */
export type PurchasedProductWire = Sent<{ VisualId: string; PLU: string; ProductType: string }>;

export type PlaceOrderStatusWire = Sent<{
  PlaceOrderStatus: PlaceOrderStatus;
  PurchasedProducts: PurchasedProductWire[];
  IsPaymentRejected: boolean;
  OrderId: string;
}>;
