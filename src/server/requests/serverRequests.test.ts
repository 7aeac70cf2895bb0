import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { showAlert } from '@/core/alerts/alerts';
import { danishTexts } from '@/core/language/danishTexts';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { showErrorModal } from '@/core/start/mainSlice';

import { askController, askForm } from './serverRequests';

type App = ReturnType<typeof createTestApp>;

/** The alerts that were shown, by type and text. */
const alertsOf = ({ actions }: App) =>
  actions
    .filter(showErrorModal.match)
    .map(({ payload }) => [payload.errorModalToShow, payload.text]);

holdClock();

/** Runs a saga with the busy overlay to its end, including all delays. */
async function runToEnd(app: App, worker: () => Generator) {
  const result = app.run(showSpinner(worker));
  await advanceClock(200_000);
  expect(app.store.getState().spinners).toEqual([]);
  return result;
}

const {
  ErrorTextGeneric: generic,
  GeneralNoInternetDescription: noInternet,
  GeneralTimeoutDescription: tooSlow,
} = danishTexts;

describe.each([
  ['refused with a text', { refuse: 'Optaget' }, ['WRONG_COMBINATION', 'Optaget']],
  ['refused with a code', { refuse: '', code: 4 }, ['TOO_MANY_ATTEMPTS', generic]],
  ['answered with half the JSON', { text: '{"Succeeded": tr' }, ['GENERIC', noInternet]],
  ['answered with nothing', { text: 'null' }, ['WRONG_COMBINATION', generic]],
  ['broken inside the server', { status: 500, text: 'Ups' }, ['GENERIC', generic]],
  ['forbidden without a login', { status: 403 }, ['GENERIC', generic]],
  ['cut off', { drop: true }, ['GENERIC', noInternet]],
])('a request that is %s', (_, mood, alert) => {
  test.each([0, 2])('shows one alert after %i retries', async (retry) => {
    const app = createTestApp({ park: { moods: [{ path: 'Call', ...mood }] } });
    const answer = await runToEnd(app, () => askController('/Call', {}, { retry }));

    expect(app.park.log).toHaveLength(retry + 1);
    expect(answer).toMatchObject({ ok: false });
    expect(alertsOf(app)).toEqual([alert]);
  });

  test('shows no alert when a retry succeeds, and its data is returned', async () => {
    const app = createTestApp({
      park: {
        moods: [
          { path: '*', data: 'here' },
          { path: 'Call', ...mood, times: 1 },
        ],
      },
    });
    const answer = await runToEnd(app, () => askController('/Call', {}, { retry: 2 }));

    expect(app.park.log).toHaveLength(2);
    expect(answer).toEqual({ ok: true, data: 'here' });
    expect(alertsOf(app)).toEqual([]);
  });
});

test('a request that is slow ends after 30 seconds and is not repeated', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', delay: 31_000 }] } });
  const answer = app.run(() => askController('/Call', {}, { retry: 2 }));
  await advanceClock(30_000);
  expect(alertsOf(app)).toEqual([['TIME_OUT', tooSlow]]);
  await expect(answer).resolves.toMatchObject({ ok: false, why: 'unknown' });
  expect(app.park.log).toHaveLength(1);
});

test('a refused login only logs the user out', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', status: 403 }] } });
  await app.logIn('anna');
  const answer = await runToEnd(app, () => askController('/Call', null, { retry: 2 }));

  const logouts = app.actions.filter(({ type }) => type === 'LOG_OUT_TOKEN_EXPIRED_REQUEST');
  expect(logouts).toHaveLength(1);
  expect(answer).toMatchObject({ ok: false, why: 'loggedOut' });
  expect(app.requests('Call')).toBe(2);
  expect(alertsOf(app)).toEqual([]);
});

test.each([
  ['cut off', { drop: true }, { why: 'unknown' }],
  ['refused', { refuse: 'Optaget', code: 4 }, { why: 'refused', message: 'Optaget', errorCode: 4 }],
])('a silent request that is %s returns the reason without an alert', async (_, mood, reason) => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', ...mood }] } });
  const answer = await runToEnd(app, () => askController('/Call', {}, { silentErrors: true }));
  expect(answer).toMatchObject({ ok: false, ...reason });
  expect(alertsOf(app)).toEqual([]);
});

test.each([
  ['the first error of a field', { Email: '', Age: 'For ung' }, 'For ung'],
  ['the error of the reply when no field has one', { Age: '' }, 'Prøv senere'],
])('a refused form shows %s', async (_, formErrors, text) => {
  const app = createTestApp({
    park: { moods: [{ path: 'Call', refuse: 'Prøv senere', formErrors }] },
  });
  await runToEnd(app, () => askForm('/Call', { Form: {} }));
  expect(alertsOf(app)).toEqual([['WRONG_COMBINATION', text]]);
});

test('a saga that waits for an alert continues when the alert of a failed request replaces it', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', drop: true }] } });
  const read = showAlert({ text: 'Ok' });
  await runToEnd(app, () => askController('/Call'));
  await expect(read).resolves.toBeUndefined();
});
