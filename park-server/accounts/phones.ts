import type { RegisteredPassWire } from '../../src/features/passes/records/passWire';

/** Data from the phones that have called the park. */
export function createPhones() {
  return {
    /** Push tokens, newest last. */
    pushTokens: [] as string[],
    /** Complaints about the app, newest last. */
    complaints: [] as string[],
    /** Season cards that were registered without a login, with the id of the phone. */
    cards: [] as (RegisteredPassWire & { phone: string })[],
  };
}

export type Phones = ReturnType<typeof createPhones>;
