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
   * When the phone has stored the record. Deleted after a change that the app has not seen, so that
   * it loads the record at the next occasion, also after a restart.
   */
  lastUpdated?: Pick<StorageEntry<number | null>, 'delete'>;
  /** Requests the record, with `silentErrors`. */
  ask: (options: LoadOptions) => SagaGenerator<Answer<Reply>>;
  /** Stores and shows the record in an answer. Returns false if the answer does not contain it. */
  keep: (reply: Reply) => SagaGenerator<boolean>;
};

/** Loads a record. If it has changed before the answer arrives, the app asks again. */
export function* loadRecord<Reply>(
  { name, ask, keep }: ServerRecord<Reply>,
  options: LoadOptions = {},
): SagaGenerator<{ ok: true } | RequestFailure> {
  do {
    const start = startRequest(name);
    let answer: Answer<Reply>;
    try {
      answer = yield* ask(options);
    } finally {
      endRequest(name);
    }
    if (!answer.ok) return answer;
    if (isNewest(name, start)) {
      if (!(yield* call(keep, answer.data))) {
        return { ok: false, why: 'unknown', message: `No usable answer about ${name}` };
      }
      noteShown(name, start);
    }
  } while (isBehind(name));
  return { ok: true };
}
