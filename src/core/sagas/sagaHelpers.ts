import type { Action } from '@reduxjs/toolkit';
import type { Channel } from 'redux-saga';
// The one place that may use the untyped effects: every watcher of the app is made here.
// eslint-disable-next-line no-restricted-imports
import {
  actionChannel,
  call,
  fork,
  take,
  takeEvery as everyEffect,
  takeLatest as latestEffect,
  type ForkEffect,
} from 'redux-saga/effects';

import { reportSagaError } from './reportSagaError';

/** What a feature gives the root saga: a function that lists its watchers. */
export type Watcher = ForkEffect;
export type SagaGroup = () => Watcher[];

type Pattern = string | string[];
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- a watcher hands its worker whatever action it took
type Worker = (action: any) => Generator;

/** One failed errand is reported; the watcher that started it lives on. */
const guarded = (worker: Worker) =>
  function* (action: Action): Generator {
    try {
      yield call(worker, action);
    } catch (error) {
      reportSagaError(error);
    }
  };

/** A new action cancels the running worker. */
export const takeLatest = (pattern: Pattern, worker: Worker): Watcher =>
  latestEffect(pattern, guarded(worker));

/** Every action gets a worker of its own. */
export const takeEvery = (pattern: Pattern, worker: Worker): Watcher =>
  everyEffect(pattern, guarded(worker));

/** One worker at a time; actions that arrive meanwhile are not seen. */
export const takeLeading = (pattern: Pattern, worker: Worker): Watcher =>
  fork(function* (): Generator {
    while (true) {
      const action = (yield take(pattern)) as Action;
      yield call(guarded(worker), action);
    }
  });

/** One worker at a time; actions that arrive meanwhile wait for their turn. */
export const takeInTurn = (pattern: Pattern, worker: Worker): Watcher =>
  fork(function* (): Generator {
    const waiting = (yield actionChannel(pattern)) as Channel<Action>;
    while (true) {
      const action = (yield take(waiting)) as Action;
      yield call(guarded(worker), action);
    }
  });
