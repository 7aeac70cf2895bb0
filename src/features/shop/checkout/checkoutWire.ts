import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import type { Sent } from '@/server/records/sent';

/** The buyer's details. */
export type DeliveryInformationWire = {
  Form: { Email: string; FirstName: string; LastName: string; EmailPermission: boolean };
};

export type DeliveryReplyWire = Sent<{ CreditCards: CreditCardWire[] }>;

/** The positions, from 0, of the basket lines whose day has passed. */
export type ExpiredProductsWire = Sent<{
  ContainsExpiredProducts: boolean;
  ExpiredOrderLinePositions: number[];
}>;
