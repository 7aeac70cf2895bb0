import type { PaymentMethodName } from '@/features/shop/purchase/purchaseContexts';
import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import type { Sent } from '@/server/records/sent';

/** Who buys. */
export type DeliveryInformationWire = {
  Form: { Email: string; FirstName: string; LastName: string; EmailPermission: boolean };
};

export type DeliveryReplyWire = Sent<{ CreditCards: CreditCardWire[] }>;

/** `CreditCardId` is 0 for a new card. */
export type StartPaymentWire = { PaymentMethod: PaymentMethodName; CreditCardId: string | 0 };

/** Where the buyer pays. */
export type StartPaymentReplyWire = Sent<{ RedirectUrl: string }>;

export type QuickPurchaseReplyWire = Sent<{ OrderId: string }>;

/** The payment that an order is placed with; one of the payment app names it in its own way. */
export type PlaceOrderWire = { Status: string; Error: string | null } & (
  | { TransactionId: string; ExternalId: string }
  | { ExternalTransactionId: string }
);

/** The places, from 0, of the basket's lines whose day has passed. */
export type ExpiredProductsWire = Sent<{
  ContainsExpiredProducts: boolean;
  ExpiredOrderLinePositions: number[];
}>;
