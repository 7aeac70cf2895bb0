import type { PlaceOrderStatus } from './purchaseContexts';

/** A saved payment card, in every list "CreditCards". */
export type CreditCardWire = {
  Id: string;
  CanQuickPurchase?: boolean;
  Expired?: boolean;
  ExpiresSoon?: boolean;
  ExpiryText?: string;
  IsRemovable?: boolean;
  MaskedPan?: string;
  TypeImage?: string;
  TypeName?: string;
};

/** One bought item; it goes on to the receipt as it is. */
export type PurchasedProduct = { VisualId: string; PLU: string; ProductType: string };

export type PlaceOrderStatusWire = {
  PlaceOrderStatus?: PlaceOrderStatus;
  PurchasedProducts?: PurchasedProduct[] | null;
  IsPaymentRejected?: boolean;
  OrderId?: string;
};
