import type { Action } from '@reduxjs/toolkit';
import type { Channel } from 'redux-saga';
// Only this file may use the untyped effects: it creates all watchers of the app.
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

/** Each feature gives the root saga a function that returns its watchers. */
export type Watcher = ForkEffect;
export type SagaGroup = () => Watcher[];

type AnyAction = Action<string>;

/**
 * The action types that a worker accepts, so that a misspelt type does not compile. For a worker
 * without a parameter, name the action: `takeLatest<ReturnType<typeof logOutRequest>>(…)`.
 */
type Pattern<A extends AnyAction> = string extends A['type']
  ? 'Name the action: takeLatest<ReturnType<typeof xRequest>>(…)'
  : A['type'] | A['type'][];

type Worker<A extends AnyAction> = (action: A) => Generator;

/** Reports an error of the worker, so that its watcher continues. */
const guarded = <A extends AnyAction>(worker: Worker<A>) =>
  function* (action: A): Generator {
    try {
      yield call(worker, action);
    } catch (error) {
      reportSagaError(error);
    }
  };

/** The action types in a table of workers. */
export const actionTypes = <Type extends string>(workers: Record<Type, unknown>) =>
  Object.keys(workers) as Type[];

/** A new action cancels the running worker. */
export const takeLatest = <A extends AnyAction>(
  pattern: NoInfer<Pattern<A>>,
  worker: Worker<A>,
): Watcher => latestEffect(pattern, guarded(worker));

/** Every action starts a new worker; several can run at the same time. */
export const takeEvery = <A extends AnyAction>(
  pattern: NoInfer<Pattern<A>>,
  worker: Worker<A>,
): Watcher => everyEffect(pattern, guarded(worker));

/** One worker at a time. Actions that arrive while it runs are ignored. */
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

/** One worker at a time. Actions that arrive while it runs wait for their turn. */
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
