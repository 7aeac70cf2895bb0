import { call, type SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { explainFailure, type Answer } from '@/server/requests/serverRequests';

import { applyChange } from './applyChange';
import { isDoneAnyway } from './isDoneAnyway';
import type { ProfileReplyWire } from './profileWire';

/**
 * Changes the account on the server and shows the result. If the answer is lost, `isDone` tells from
 * the account whether the change was made. After a failure the member has seen the reason.
 */
export function* changeAccount(
  request: SagaGenerator<Answer<ProfileReplyWire | null | undefined>>,
  isDone: (state: AppState) => boolean,
) {
  const wasDone = yield* appSelect(isDone);
  const answer = yield* request;
  if (answer.ok) {
    yield* call(applyChange, answer.data);
    return answer;
  }
  if (!wasDone && (yield* call(isDoneAnyway, answer, isDone))) return { ok: true as const };
  yield* call(explainFailure, answer);
  return answer;
}
