import type { ProfileWire } from '@/features/account/profile/profileWire';
import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';

export type SavedCardsWire = { CreditCards?: CreditCardWire[] | null };

type MembershipsWire = { Memberships: { VisualId: string; Permission: boolean }[] };

/** Without `PaymentId` the server opens a payment page for a new card. */
export type AddPaymentWire = MembershipsWire & { PaymentId?: string; CreateNewPayment?: boolean };

/** Where the new payment is made, and the name by which its order is placed. */
export type AddPaymentReplyWire = { RedirectUrl?: string; EncryptedId?: string };

export type SubscriptionReplyWire = { Profile?: ProfileWire };
