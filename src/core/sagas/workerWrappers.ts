import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';

import { showDefaultError } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import { appSelect } from '@/core/store/select';
import { crashReporting } from '@/platform/crashReporting';

import { addSpinnerWithId, removeSpinnerWithId } from './spinnersSlice';

/** `reject` tells whoever put the action and waits for its outcome. */
type WorkerAction = Action<string> & { reject?: () => void };
type Worker<A extends WorkerAction, Result = unknown> = (action: A) => Generator<unknown, Result>;

let lastSpinner = 0;

/** Keeps the busy overlay up for the worker's run, however the run ends. */
export const showSpinner = <A extends WorkerAction, Result>(worker: Worker<A, Result>) =>
  function* (action: A) {
    const id = `worker-${++lastSpinner}`;
    yield* put(addSpinnerWithId(id));
    try {
      return yield* worker(action);
    } finally {
      yield* put(removeSpinnerWithId(id));
    }
  };

/** A failure becomes one log line, one crash report and the generic alert; it goes no further. */
export const catchErrorAndAlert = <A extends WorkerAction>(worker: Worker<A>, label: string) =>
  function* (action: A) {
    crashReporting.log(`SAGA Started: ${action.type}`);
    try {
      yield* call(worker, action);
    } catch (error) {
      console.log(`SAGA ERROR '${label}': ${action.type}`, error);
      showDefaultError(yield* appSelect(textSelector.getText));
      const known = error instanceof Error ? error : new Error(String(error));
      crashReporting.recordError(known, action.type);
      action.reject?.();
    }
  };

/** A failure is nobody's business but the caller's. */
export const catchError = <A extends WorkerAction>(worker: Worker<A>) =>
  function* (action: A) {
    try {
      yield* call(worker, action);
    } catch {
      action.reject?.();
    }
  };
