import type { RegisteredPassWire } from '../../src/features/passes/records/passWire';

/** What the park knows of the phones that spoke to it. */
export function createPhones() {
  return {
    /** Push tokens, newest last. */
    pushTokens: [] as string[],
    /** What visitors do not like about the app, newest last. */
    complaints: [] as string[],
    /** Season cards that were registered without a login, each with the phone that knows it. */
    cards: [] as (RegisteredPassWire & { phone: string })[],
  };
}

export type Phones = ReturnType<typeof createPhones>;
