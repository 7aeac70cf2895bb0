import { call, delay, put } from 'typed-redux-saga';

import { createTestApp } from '@/app/testApp';
import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { crashReporting } from '@/platform/crashReporting';

import { takeEvery, takeLatest, takeLeading, type Watcher } from './sagaHelpers';
import { spinnerSelector } from './spinnersSlice';
import { catchErrorAndAlert, showSpinner } from './workerWrappers';

type Work = { type: 'WORK'; fails?: boolean; reject?: () => void };

const work = (fails = false, reject?: () => void): Work => ({ type: 'WORK', fails, reject });

function* worker({ fails }: Work) {
  yield* delay(100);
  if (fails) throw new Error('broken');
  yield* put({ type: 'DONE' });
  return 'result';
}

const watch = (watcher: Watcher) => {
  const app = createTestApp();
  app.store.runSaga(function* () {
    yield watcher;
  });
  const done = () => app.actions.filter(({ type }) => type === 'DONE').length;
  return { ...app, done, spinners: () => spinnerSelector.spinners(app.store.getState()) };
};

holdClock();
hideLogs('error');

test.each([
  ['takeLatest', takeLatest, 1],
  ['takeEvery', takeEvery, 2],
  ['takeLeading', takeLeading, 1],
])('%s continues after a worker that fails', async (_, take, doneOfTwo) => {
  const { store, done } = watch(take('WORK', worker));
  store.dispatch(work(true));
  await advanceClock(200);
  store.dispatch(work());
  store.dispatch(work());
  await advanceClock(200);
  expect(done()).toBe(doneOfTwo);
});

test('a failed worker shows an alert, is reported, and rejects the action', async () => {
  const recordError = jest.spyOn(crashReporting, 'recordError');
  const reject = jest.fn();
  const { store, spinners, alert, getText } = watch(
    takeLatest('WORK', showSpinner(catchErrorAndAlert(worker, 'Failed to work'))),
  );
  store.dispatch(work(true, reject));
  expect(spinners()).toHaveLength(1);
  await advanceClock(200);
  expect(spinners()).toEqual([]);
  expect(reject).toHaveBeenCalledTimes(1);
  expect(recordError).toHaveBeenCalledWith(new Error('broken'), 'WORK');
  expect(alert()).toBe(getText('ErrorTextGeneric'));
});

test('the busy overlay closes when its worker is cancelled, and the worker’s result is returned', async () => {
  const { store, spinners, run } = watch(takeLatest('WORK', showSpinner(worker)));
  store.dispatch(work());
  store.dispatch(work());
  expect(spinners()).toHaveLength(1);
  await advanceClock(200);
  expect(spinners()).toEqual([]);

  const result = run(function* () {
    return yield* call(showSpinner(worker), work());
  });
  await advanceClock(200);
  expect(await result).toBe('result');
});
