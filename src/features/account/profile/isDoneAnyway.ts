import { call } from 'typed-redux-saga';

import { continueOnError } from '@/core/sagas/continueOnError';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import type { RequestFailure } from '@/server/requests/serverRequests';

import { updateProfileFromServer } from './updateProfileFromServer';

/**
 * The server may have made a change although its answer was lost. Loads the account to find out,
 * which takes 10 seconds at most, and returns whether it shows the change.
 */
export function* isDoneAnyway({ why }: RequestFailure, isDone: (state: AppState) => boolean) {
  if (why !== 'unknown') return false;
  yield* call(continueOnError, updateProfileFromServer, { timeout: 10 * SECOND });
  return yield* appSelect(isDone);
}
