import type { RegisteredPassWire } from '../../src/features/passes/records/passWire';
import type { ProfilePassWire } from '../parkRecords';

/** Data from the phones that have called the park. */
export function createPhones() {
  return {
    /** Push tokens, newest last. */
    pushTokens: [] as string[],
    /** Complaints about the app, newest last. */
    complaints: [] as string[],
    /** Season cards that were registered without a login, with the id of the phone. */
    cards: [] as (RegisteredPassWire & { phone: string })[],
    /** Season cards that a member has removed from the app, by number. They can be added again. */
    removedCards: new Map<string, ProfilePassWire>(),
  };
}

export type Phones = ReturnType<typeof createPhones>;
