import { flag, id, readList, recordOf, text } from '@/server/records/readers';

import type { CreditCardWire } from './purchaseWire';

const readCreditCard = recordOf<CreditCardWire>()({
  id: id('Id'),
  /** The user can pay with a swipe. Other cards open the payment page. */
  canQuickPurchase: flag('CanQuickPurchase', false),
  expired: flag('Expired', false),
  expiresSoon: flag('ExpiresSoon', false),
  expiryText: text('ExpiryText', ''),
  isRemovable: flag('IsRemovable', false),
  maskedPan: text('MaskedPan', ''),
  /** A URL, or a path on the park's server. */
  typeImage: text('TypeImage', ''),
  typeName: text('TypeName', ''),
});

/** A saved payment card. */
export type CreditCardRecord = ReturnType<typeof readCreditCard>;

/** The cards with which the user can still pay. */
export const assembleCreditCards = (cards: (CreditCardWire | null)[] | null | undefined) =>
  readList(cards, readCreditCard).filter(({ expired }) => !expired);
