import type { PlaceOrderStatus } from '@/features/shop/purchase/purchaseContexts';
import type { Sent } from '@/server/records/sent';

/** The payment for which an order is placed. The payment app has its own field for the id. */
export type PlaceOrderWire = { Status: string; Error: string | null } & (
  | { TransactionId: string; ExternalId: string }
  | { ExternalTransactionId: string }
);

/** One bought item. */
export type PurchasedProductWire = Sent<{ VisualId: string; PLU: string; ProductType: string }>;

export type PlaceOrderStatusWire = Sent<{
  PlaceOrderStatus: PlaceOrderStatus;
  PurchasedProducts: PurchasedProductWire[];
  IsPaymentRejected: boolean;
  OrderId: string;
}>;
