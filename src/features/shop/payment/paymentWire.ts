import type { PaymentMethodName } from '@/features/shop/purchase/purchaseContexts';
import type { Sent } from '@/server/records/sent';

/** `CreditCardId` is 0 for a new card. */
export type StartPaymentWire = { PaymentMethod: PaymentMethodName; CreditCardId: string | 0 };

/** The address at which the buyer pays. */
export type StartPaymentReplyWire = Sent<{ RedirectUrl: string }>;

export type QuickPurchaseReplyWire = Sent<{ OrderId: string }>;
