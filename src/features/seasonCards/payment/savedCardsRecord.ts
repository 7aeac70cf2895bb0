import { put } from 'typed-redux-saga';

import type { ServerRecord } from '@/server/requests/serverRecord';
import { askController } from '@/server/requests/serverRequests';

import { assembleMembershipSavedCreditCards } from './assembleSavedCards';
import { membershipPaymentCreditCardsSet } from './membershipPaymentSlice';
import type { SavedCardsWire } from './membershipPaymentWire';

export type SavedCardsReply = SavedCardsWire | null | undefined;

/** The member's saved payment cards. */
export const savedCardsRecord: ServerRecord<SavedCardsReply> = {
  name: 'savedCards',
  ask: (options) =>
    askController<SavedCardsWire>(
      '/MitVelora/AccountApp/GetSavedCreditCards',
      {},
      { ...options, silentErrors: true, mayBeEmpty: true },
    ),
  *keep(reply) {
    const cards = assembleMembershipSavedCreditCards(reply?.CreditCards);
    yield* put(membershipPaymentCreditCardsSet(cards));
    return true;
  },
};
