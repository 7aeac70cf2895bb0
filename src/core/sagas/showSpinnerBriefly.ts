import { cancel, delay, fork, put } from 'typed-redux-saga';

import { addSpinnerWithId, removeSpinnerWithId } from './spinnersSlice';

/** Hide the spinner after this time, because the user may need a card or ticket at the gate. */
const MAX_SPINNER_MS = 2000;

function* showSpinner(id: string) {
  try {
    // Inside `try`: this saga may be cancelled before the spinner is in the store.
    yield* put(addSpinnerWithId(id));
    yield* delay(MAX_SPINNER_MS);
  } finally {
    yield* put(removeSpinnerWithId(id));
  }
}

/**
 * Shows a spinner while `load` runs, for 2 s at most. The spinner covers what can already be used,
 * such as the code of a ticket, and on a bad connection the request may take 30 s.
 */
export function* showSpinnerBriefly<Result>(
  id: string,
  load: () => Generator<unknown, Result>,
): Generator<unknown, Result> {
  const spinner = yield* fork(showSpinner, id);
  try {
    return yield* load();
  } finally {
    yield* cancel(spinner);
  }
}
