import type { CreditCardWire } from './purchaseWire';

const toCreditCard = (wire: CreditCardWire) => ({
  id: wire.Id,
  /** Pays at once by a swipe; any other card goes through the payment page. */
  canQuickPurchase: Boolean(wire.CanQuickPurchase),
  expired: Boolean(wire.Expired),
  expiresSoon: Boolean(wire.ExpiresSoon),
  expiryText: wire.ExpiryText ?? '',
  isRemovable: Boolean(wire.IsRemovable),
  maskedPan: wire.MaskedPan ?? '',
  /** A web address, or a path on the park's server. */
  typeImage: wire.TypeImage ?? '',
  typeName: wire.TypeName ?? '',
});

/** A saved payment card. */
export type CreditCardRecord = ReturnType<typeof toCreditCard>;

export const assembleCreditCards = (cards: CreditCardWire[] | null | undefined) =>
  (cards ?? []).map(toCreditCard);
