import type { Action } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { crashReporting } from '@/platform/crashReporting';

import { addSpinnerWithId, removeSpinnerWithId, TAP } from './spinnersSlice';

/** `reject` is called when the worker fails. */
type WorkerAction = Action<string> & { reject?: () => void };
/** A wrapped worker keeps its type, so that its watcher knows which actions it accepts. */
type AnyWorker = (action: never) => Generator;

const wrap = <Worker extends AnyWorker>(
  worker: Worker,
  run: (worker: (action: WorkerAction) => Generator, action: WorkerAction) => Generator,
) =>
  function (action: WorkerAction) {
    return run(worker as unknown as (action: WorkerAction) => Generator, action);
  } as unknown as Worker;

let lastSpinner = 0;

/** Shows the busy overlay while the worker runs, also when it fails or is cancelled. */
export const showSpinner = <Worker extends AnyWorker>(worker: Worker) =>
  wrap(worker, function* (work, action) {
    const id = `${TAP}${++lastSpinner}`;
    try {
      // Inside `try`: the worker may be cancelled before the spinner is in the store.
      yield* put(addSpinnerWithId(id));
      return yield* work(action);
    } finally {
      yield* put(removeSpinnerWithId(id));
    }
  });

/** Logs and reports an error of the worker, and shows the generic alert. */
export const catchErrorAndAlert = <Worker extends AnyWorker>(worker: Worker, label: string) =>
  wrap(worker, function* (work, action) {
    crashReporting.log(`SAGA Started: ${action.type}`);
    try {
      yield* call(work, action);
    } catch (error) {
      console.log(`SAGA ERROR '${label}': ${action.type}`, error);
      void showAlert({ text: 'ErrorTextGeneric' });
      crashReporting.recordError(error, action.type);
      action.reject?.();
    }
  });

/**
 * For a worker that the user waits for. `label` is for the log; the user sees the generic alert.
 */
export const showSpinnerAndErrors = <Worker extends AnyWorker>(worker: Worker, label: string) =>
  showSpinner(catchErrorAndAlert(worker, label));

/** Ignores an error of the worker, except that `reject` is called. */
export const catchError = <Worker extends AnyWorker>(worker: Worker) =>
  wrap(worker, function* (work, action) {
    try {
      yield* call(work, action);
    } catch {
      action.reject?.();
    }
  });
