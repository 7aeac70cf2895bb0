import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';

/** A ticket for one ride as the park knows it now; the times are server dates. */
type RideTicketWire = {
  Name: string;
  ProductId: string;
  VisualId: string;
  Plu: string;
  ValidDate?: string | null;
  Status: string;
  InitialUseDate?: string | null;
};

export type RideTicketReplyWire = { Ticket: RideTicketWire };

/** A basket of its own for ride tickets, and the cards that can pay for it. */
export type RideBasketReplyWire = BasketReplyWire & { CreditCards?: CreditCardWire[] | null };
