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

type AnyAction = Action<string>;

/**
 * The types of the actions that a worker takes: a misspelt one does not compile. A worker without a
 * parameter names its action at the watcher: `takeLatest<ReturnType<typeof logOutRequest>>(…)`.
 */
type Pattern<A extends AnyAction> = string extends A['type']
  ? 'Name the action: takeLatest<ReturnType<typeof xRequest>>(…)'
  : A['type'] | A['type'][];

type Worker<A extends AnyAction> = (action: A) => Generator;

/** One failed errand is reported; the watcher that started it lives on. */
const guarded = <A extends AnyAction>(worker: Worker<A>) =>
  function* (action: A): Generator {
    try {
      yield call(worker, action);
    } catch (error) {
      reportSagaError(error);
    }
  };

/** The action types for which a table has a worker. */
export const actionTypes = <Type extends string>(workers: Record<Type, unknown>) =>
  Object.keys(workers) as Type[];

/** A new action cancels the running worker. */
export const takeLatest = <A extends AnyAction>(
  pattern: NoInfer<Pattern<A>>,
  worker: Worker<A>,
): Watcher => latestEffect(pattern, guarded(worker));

/** Every action gets a worker of its own. */
export const takeEvery = <A extends AnyAction>(
  pattern: NoInfer<Pattern<A>>,
  worker: Worker<A>,
): Watcher => everyEffect(pattern, guarded(worker));

/** One worker at a time; actions that arrive meanwhile are not seen. */
export const takeLeading = <A extends AnyAction>(
  pattern: NoInfer<Pattern<A>>,
  worker: Worker<A>,
): Watcher =>
  fork(function* (): Generator {
    while (true) {
      const action = (yield take(pattern)) as A;
      yield call(guarded(worker), action);
    }
  });

/** One worker at a time; actions that arrive meanwhile wait for their turn. */
export const takeInTurn = <A extends AnyAction>(
  pattern: NoInfer<Pattern<A>>,
  worker: Worker<A>,
): Watcher =>
  fork(function* (): Generator {
    const waiting = (yield actionChannel(pattern)) as Channel<A>;
    while (true) {
      const action = (yield take(waiting)) as A;
      yield call(guarded(worker), action);
    }
  });
