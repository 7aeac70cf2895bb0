import type { PaymentMethodName } from '@/features/shop/purchase/purchaseContexts';
import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import type { Sent } from '@/server/records/sent';

/** The buyer's details. */
export type DeliveryInformationWire = {
  Form: { Email: string; FirstName: string; LastName: string; EmailPermission: boolean };
};

export type DeliveryReplyWire = Sent<{ CreditCards: CreditCardWire[] }>;

/** `CreditCardId` is 0 for a new card. */
export type StartPaymentWire = { PaymentMethod: PaymentMethodName; CreditCardId: string | 0 };

/** The address at which the buyer pays. */
export type StartPaymentReplyWire = Sent<{ RedirectUrl: string }>;

export type QuickPurchaseReplyWire = Sent<{ OrderId: string }>;

/** The payment for which an order is placed. The payment app has its own field for the id. */
export type PlaceOrderWire = { Status: string; Error: string | null } & (
  | { TransactionId: string; ExternalId: string }
  | { ExternalTransactionId: string }
);

/** The positions, from 0, of the basket lines whose day has passed. */
export type ExpiredProductsWire = Sent<{
  ContainsExpiredProducts: boolean;
  ExpiredOrderLinePositions: number[];
}>;
