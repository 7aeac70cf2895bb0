import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import type { Sent } from '@/server/records/sent';

/** A ticket for one ride as the park knows it now; the times are server dates. */
export type RideTicketWire = Sent<{
  Name: string;
  ProductId: string;
  VisualId: string;
  Plu: string;
  ValidDate: string;
  Status: string;
  InitialUseDate: string;
}>;

export type RideTicketReplyWire = Sent<{ Ticket: RideTicketWire }>;

/** A basket of its own for ride tickets, and the cards that can pay for it. */
export type RideBasketReplyWire = BasketReplyWire & Sent<{ CreditCards: CreditCardWire[] }>;
