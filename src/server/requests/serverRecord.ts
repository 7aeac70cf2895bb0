import { call, type SagaGenerator } from 'typed-redux-saga';

import type { StorageEntry } from '@/core/storage/storageCache';

import { endRequest, isBehind, isNewest, noteShown, startRequest } from './answerOrder';
import type { Answer, RequestFailure, RequestOptions } from './serverRequests';

export type LoadOptions = Pick<RequestOptions, 'timeout' | 'retry'>;

/** Something that the server keeps for the visitor and that requests can change. */
export type ServerRecord<Reply> = {
  /** A record that the cache also loads has the name of its data type. */
  name: string;
  /**
   * When the phone has stored the record. Deleted when the server may have changed it and the app has
   * not seen that yet, so that the app loads it again at the next occasion, also after a restart.
   */
  lastUpdated?: Pick<StorageEntry<number | null>, 'delete'>;
  /** Requests the record, with `silentErrors`. */
  ask: (options: LoadOptions) => SagaGenerator<Answer<Reply>>;
  /** Stores and shows the record in an answer. Returns false if the answer does not contain it. */
  keep: (reply: Reply) => SagaGenerator<boolean>;
};

/** More changes than this during one load leave the rest to the load after the last change. */
const MAX_REQUESTS = 3;

/**
 * Loads a record. If it was changed in the meantime, the answer is too old: it is ignored, and the
 * app asks again.
 */
export function* loadRecord<Reply>(
  { name, ask, keep }: ServerRecord<Reply>,
  options: LoadOptions = {},
): SagaGenerator<{ ok: true } | RequestFailure> {
  for (let requests = 1; requests <= MAX_REQUESTS; requests += 1) {
    const start = startRequest(name);
    let answer: Answer<Reply>;
    try {
      answer = yield* ask(options);
    } finally {
      endRequest(start, name);
    }
    if (!answer.ok) return answer;
    if (isNewest(name, start)) {
      if (!(yield* call(keep, answer.data))) break;
      noteShown(name, start);
      return { ok: true };
    }
    if (!isBehind(name)) return { ok: true };
  }
  return { ok: false, why: 'unknown', message: `No usable answer about ${name}` };
}
