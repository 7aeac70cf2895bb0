import { call, cancel, delay, fork, put } from 'typed-redux-saga';

import { addSpinnerWithId, removeSpinnerWithId } from '@/core/sagas/spinnersSlice';

/** Nobody at a gate waits any longer for what is beneath. */
const PATIENCE = 2000;

function* cover(id: string) {
  yield* put(addSpinnerWithId(id));
  try {
    yield* delay(PATIENCE);
  } finally {
    yield* put(removeSpinnerWithId(id));
  }
}

/**
 * Shows the busy overlay while an errand runs, but not for long: it covers a ticket that can be
 * scanned, and on a bad connection the errand may take half a minute.
 */
export function* coverBriefly(id: string, errand: () => Generator) {
  const covering = yield* fork(cover, id);
  try {
    yield* call(errand);
  } finally {
    yield* cancel(covering);
  }
}
