import type { CreditCardWire } from '@/features/shop/purchase/purchaseWire';
import { flag, id, readList, recordOf, text } from '@/server/records/readers';

import type { SavedCardsWire } from './membershipPaymentWire';

const readSavedCard = recordOf<CreditCardWire>()({
  /** Equals the `paymentMethodId` of the season cards that are paid with this card. */
  id: id('Id'),
  maskedPan: text('MaskedPan', ''),
  typeName: text('TypeName', ''),
  expired: flag('Expired', false),
  expiryText: text('ExpiryText', ''),
  /** No season card is paid with it. */
  isRemovable: flag('IsRemovable', false),
  /** A URL, or a path on the park's server. */
  typeImage: text('TypeImage', ''),
});

/** A payment card that the member has saved. */
export type MembershipSavedCreditCard = ReturnType<typeof readSavedCard>;

export const assembleMembershipSavedCreditCards = (cards: SavedCardsWire['CreditCards']) =>
  readList(cards, readSavedCard);
