import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import { flag, id, readList, recordOf, text } from '@/server/records/readers';

import type { SavedCardsWire } from './membershipPaymentWire';

const readSavedCard = recordOf<CreditCardWire>()({
  /** The `paymentMethodId` of the season cards that it pays for. */
  id: id('Id'),
  maskedPan: text('MaskedPan', ''),
  typeName: text('TypeName', ''),
  expired: flag('Expired', false),
  expiryText: text('ExpiryText', ''),
  /** No season card depends on it. */
  isRemovable: flag('IsRemovable', false),
  /** A web address, or a path on the park's server. */
  typeImage: text('TypeImage', ''),
});

/** A payment card that the member has saved. */
export type MembershipSavedCreditCard = ReturnType<typeof readSavedCard>;

export const assembleMembershipSavedCreditCards = (cards: SavedCardsWire['CreditCards']) =>
  readList(cards, readSavedCard);
