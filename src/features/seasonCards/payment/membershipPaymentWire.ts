import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import type { Sent } from '@/server/records/sent';

export type SavedCardsWire = Sent<{ CreditCards: CreditCardWire[] }>;

type MembershipsWire = { Memberships: { VisualId: string; Permission: boolean }[] };

/** Without `PaymentId` the server opens a payment page for a new card. */
export type AddPaymentWire = MembershipsWire & { PaymentId?: string; CreateNewPayment?: boolean };

/** The address of the payment page, and the id with which the order is placed. */
export type AddPaymentReplyWire = Sent<{ RedirectUrl: string; EncryptedId: string }>;
