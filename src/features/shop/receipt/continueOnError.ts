import { call } from 'typed-redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';

/** Runs a step after a payment. Its errors are reported but do not stop the next steps. */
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
