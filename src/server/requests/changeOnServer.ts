import { Keyboard } from 'react-native';
import { call, delay, type SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';

import { isNewest, noteChange, noteShown, startRequest } from './answerOrder';
import { TIMEOUT } from './deadline';
import { hasLoginEnded, requestContext } from './requestContext';
import type { Parameters } from './serverApi';
import { loadRecord, type ServerRecord } from './serverRecord';
import {
  askController,
  explainFailure,
  RETRY_PAUSE_MS,
  type Answer,
  type RequestFailure,
  type RequestOptions,
} from './serverRequests';

/** The server shows a change in the record shortly after it has confirmed it. */
const SERVER_DELAY_MS = 500;

/** How long the app looks for the change, at most. */
const LOOK = { timeout: 10 * SECOND };

export type ChangeOptions<Reply> = Pick<RequestOptions, 'timeout'> & {
  /** Stores and shows the record in the answer. Returns false if the answer does not contain it. */
  keep?: (reply: Reply | null | undefined) => SagaGenerator<boolean>;
  /** How often to try again when the server has not made the change. */
  retry?: number;
  /** Tells the visitor why it failed, if not as usual. */
  explain?: (failure: RequestFailure) => Generator;
};

type Change<Reply, Loaded> = ChangeOptions<Reply> & {
  /** What the request changes. */
  record: ServerRecord<Loaded>;
  /** Whether the store shows the change. `before` is the store before the request. */
  isDone: (state: AppState, before: AppState) => boolean;
};

const everything = (state: AppState) => state;

function* look<Loaded>(record: ServerRecord<Loaded>) {
  record.lastUpdated?.delete();
  yield* delay(SERVER_DELAY_MS);
  return yield* call(loadRecord, record, LOOK);
}

function* tryOnce<Reply, Loaded>(
  path: string,
  data: Parameters | null,
  { record, isDone, keep, ...options }: Change<Reply, Loaded>,
): SagaGenerator<Answer<Reply | null | undefined>> {
  const before = yield* appSelect(everything);
  const start = startRequest();
  const answer = yield* askController<Reply>(path, data, {
    ...options,
    silentErrors: true,
    mayBeEmpty: true,
  });
  if (answer.ok) {
    // Another change may have ended in the meantime, and be missing in this answer.
    const mayKeep = isNewest(record.name, start);
    const change = noteChange(record.name);
    const isShown = mayKeep && keep && (yield* call(keep, answer.data));
    if (isShown) noteShown(record.name, change);
    else yield* call(look, record);
    return answer;
  }
  if (answer.why !== 'unknown') return answer;
  noteChange(record.name);
  const seen = yield* call(look, record);
  if (!seen.ok && (seen.why === 'loggedOut' || seen.why === 'late')) return seen;
  // If the record looked like this before the request, nobody can tell.
  if (!seen.ok || isDone(before, before)) return { ...answer, why: 'unclear' };
  const after = yield* appSelect(everything);
  if (isDone(after, before)) return { ok: true, data: undefined };
  if (answer.message !== TIMEOUT) return { ...answer, why: 'notMade' };
  // The server may still be working on it, so this look does not count.
  noteChange(record.name);
  record.lastUpdated?.delete();
  return { ...answer, why: 'unclear' };
}

/**
 * Sends a request that changes a record, and shows the changed record. If the answer is lost, the app
 * loads the record to see what has happened. After a failure the visitor has seen an alert.
 */
export function* changeOnServer<Reply, Loaded>(
  path: string,
  data: Parameters | null,
  { retry = 0, explain = explainFailure, ...change }: Change<Reply, Loaded>,
): SagaGenerator<Answer<Reply | null | undefined>> {
  Keyboard.dismiss();
  const hasEnded = hasLoginEnded(yield* appSelect(requestContext.get().loginToken));
  let answer = yield* tryOnce(path, data, change);
  for (let retries = retry; retries > 0 && !answer.ok && answer.why === 'notMade'; retries -= 1) {
    yield* delay(RETRY_PAUSE_MS);
    // The next member must not get this change.
    if (yield* appSelect(hasEnded)) return { ...answer, why: 'late' };
    answer = yield* tryOnce(path, data, change);
  }
  if (!answer.ok) yield* call(explain, answer);
  return answer;
}
