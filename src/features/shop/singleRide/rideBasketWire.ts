import type { BasketReplyWire } from '@/features/shop/basket/basketWire';
import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import type { Sent } from '@/server/records/sent';

/** A basket with ride tickets only, and the saved payment cards. */
export type RideBasketReplyWire = BasketReplyWire & Sent<{ CreditCards: CreditCardWire[] }>;
