import { call } from 'typed-redux-saga';

import { reportSagaError } from '@/core/sagas/reportSagaError';

/** The buyer has paid: a step that fails after that is reported, and the next one follows. */
export function* attempt<Args extends unknown[]>(
  step: (...args: Args) => Generator,
  ...args: Args
) {
  try {
    yield* call(step, ...args);
  } catch (error) {
    reportSagaError(error);
  }
}
