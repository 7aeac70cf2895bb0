import { Keyboard } from 'react-native';
import { call, delay, type SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';

import { isNewest, noteChange, noteShown, startRequest } from './answerOrder';
import { TIMEOUT } from './deadline';
import type { Parameters } from './serverApi';
import { loadRecord, type ServerRecord } from './serverRecord';
import {
  askController,
  explainFailure,
  isWithoutLogin,
  type Answer,
  type RequestFailure,
  type RequestOptions,
} from './serverRequests';

/** The server shows a change in the record shortly after it has confirmed it. */
const SERVER_DELAY_MS = 500;

/** How long the app looks for the change, at most. */
const LOOK = { timeout: 10 * SECOND };

/** Set `retry` only if the server makes the change once, however often it is asked. */
export type ChangeOptions<Reply> = Pick<RequestOptions, 'timeout' | 'retry'> & {
  /** Stores and shows the record in the answer. Returns false if the answer does not contain it. */
  keep?: (reply: Reply | null | undefined) => SagaGenerator<boolean>;
  /** Tells the visitor why it failed, if not as usual. */
  explain?: (failure: RequestFailure) => Generator;
};

type Change<Reply, Loaded> = ChangeOptions<Reply> & {
  /** What the request changes. */
  record: ServerRecord<Loaded>;
  /**
   * Whether the store shows the change. Also called with the store `before` the request: if that shows
   * it too, nobody can tell what a request without an answer has done.
   */
  isDone: (state: AppState, before: AppState) => boolean;
};

const everything = (state: AppState) => state;

/** Makes earlier answers too old, and lets the app load the record at the next occasion. */
function expectChange<Loaded>({ name, lastUpdated }: ServerRecord<Loaded>) {
  noteChange(name);
  lastUpdated?.delete();
}

function* sendAndLook<Reply, Loaded>(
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
  if (!answer.ok && answer.why === 'refused') return answer;
  // If another change has ended in the meantime, it may be missing in this answer.
  if (answer.ok && isNewest(record.name, start) && keep && (yield* call(keep, answer.data))) {
    noteShown(record.name);
    return answer;
  }
  expectChange(record);
  if (isWithoutLogin(answer)) return answer;
  yield* delay(SERVER_DELAY_MS);
  const seen = yield* call(loadRecord, record, LOOK);
  if (isWithoutLogin(seen)) return seen;
  if (answer.ok) return answer;
  if (!seen.ok || isDone(before, before)) return { ...answer, why: 'unclear' };
  const after = yield* appSelect(everything);
  if (isDone(after, before)) return { ok: true, data: undefined };
  if (answer.message !== TIMEOUT) return { ...answer, why: 'notMade' };
  // The server may still be working on it, so this look does not count.
  expectChange(record);
  return { ...answer, why: 'unclear' };
}

/**
 * Sends a request that changes a record, and shows the changed record. If the answer is lost, the app
 * loads the record to see what has happened. After a failure the visitor has seen an alert.
 */
export function* changeOnServer<Reply, Loaded>(
  path: string,
  data: Parameters | null,
  { explain = explainFailure, ...change }: Change<Reply, Loaded>,
): SagaGenerator<Answer<Reply | null | undefined>> {
  Keyboard.dismiss();
  const answer = yield* sendAndLook(path, data, change);
  if (!answer.ok) yield* call(explain, answer);
  return answer;
}
