import { call } from 'typed-redux-saga';

import { reportSagaError } from './reportSagaError';

/** Runs one of several steps. Its errors are reported but do not stop the next steps. */
export function* continueOnError<Args extends unknown[]>(
  step: (...args: Args) => Generator,
  ...args: Args
) {
  try {
    yield* call(step, ...args);
  } catch (error) {
    reportSagaError(error);
  }
}
