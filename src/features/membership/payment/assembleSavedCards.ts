import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';

const toSavedCard = (wire: CreditCardWire) => ({
  /** The `paymentMethodId` of the season cards that it pays for. */
  id: wire.Id,
  maskedPan: wire.MaskedPan ?? '',
  typeName: wire.TypeName ?? '',
  expired: Boolean(wire.Expired),
  expiryText: wire.ExpiryText ?? '',
  /** No season card depends on it. */
  isRemovable: Boolean(wire.IsRemovable),
  /** A web address, or a path on the park's server. */
  typeImage: wire.TypeImage ?? '',
});

/** A payment card that the member has saved. */
export type MembershipSavedCreditCard = ReturnType<typeof toSavedCard>;

export const assembleMembershipSavedCreditCards = (cards: CreditCardWire[] | null | undefined) =>
  (cards ?? []).map(toSavedCard);
