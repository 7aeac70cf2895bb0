import { put } from 'typed-redux-saga';

import { buildValues } from '@/core/config/buildConfig';
import { clone } from '@/core/storage/clone';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { TimePeriod } from '@/core/time/dates';
import { MINUTE } from '@/core/time/durations';
import { assembleRegisteredPasses } from '@/features/passes/records/assembleRegisteredPasses';
import { setRegisteredPasses } from '@/features/passes/records/passSlice';
import type { RegisteredPassWire } from '@/features/passes/records/passWire';
import { plainRules } from '@/server/cache/dataType';

const {
  registeredPasses: passes,
  lastUpdatedRegisteredPass,
  didMakeInitialCheckForRegisteredPasses,
} = persistentStorage;

function receive(answer: RegisteredPassWire[] | null) {
  // The server answers without the cards whose tokens it was not sent.
  if (!answer || passes.isUnread()) return undefined;
  passes.set(assembleRegisteredPasses(answer, clone(passes.get() ?? []), true, true));
  didMakeInitialCheckForRegisteredPasses.set(true);
  return Date.now() - MINUTE;
}

function* setup() {
  yield* put(setRegisteredPasses(passes.get() ?? []));
}

/** Season cards that were registered on this phone without a login. */
export const registeredPasses = {
  ...plainRules,
  lastUpdated: lastUpdatedRegisteredPass,
  timeToLoadInBackground: (): TimePeriod =>
    passes.get()?.length || !didMakeInitialCheckForRegisteredPasses.get()
      ? { type: 'minute', quantity: 30 }
      : { type: 'year', quantity: 100 },
  receive,
  setup,
};

/** The parameters for the card server, which sends the tokens again if a card has none. */
export function askForRegisteredPasses() {
  const stored = passes.get() ?? [];
  const isComplete = stored.every(
    ({ token, settingsToken, kind }) => token && settingsToken && kind,
  );
  const isKnown = isComplete && didMakeInitialCheckForRegisteredPasses.get();
  return {
    query: { func: 'registeredpass', token: stored.find(({ token }) => token)?.token ?? '' },
    body: isKnown ? {} : { refetchTokens: buildValues.CARD_TOKENS_GUARD ?? '' },
  };
}
