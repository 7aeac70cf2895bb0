import { createTestApp } from '@/app/testApp';
import { showAlert } from '@/core/alerts/alerts';
import { danishTexts } from '@/core/language/danishTexts';
import { showSpinner } from '@/core/sagas/workerWrappers';
import { showErrorModal } from '@/core/start/mainSlice';
import { setIsLoggedIn, setLoginToken } from '@/features/account/mitVeloraSlice';

import { handleControllerFormRequest, handleControllerRequest } from './serverRequests';

type App = ReturnType<typeof createTestApp>;

/** The alerts that were shown, by type and text. */
const alertsOf = ({ actions }: App) =>
  actions
    .filter(showErrorModal.match)
    .map(({ payload }) => [payload.errorModalToShow, payload.text]);

const logIn = ({ store }: App) => {
  store.dispatch(setIsLoggedIn(true));
  store.dispatch(setLoginToken('the-token'));
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** Runs a saga with the busy overlay to its end, including all delays. */
async function runToEnd(app: App, worker: () => Generator) {
  const result = app.run(showSpinner(worker));
  await jest.advanceTimersByTimeAsync(200_000);
  expect(app.store.getState().spinners).toEqual([]);
  return result;
}

const {
  ErrorTextGeneric: generic,
  GeneralNoInternetDescription: noInternet,
  GeneralTimeoutDescription: tooSlow,
} = danishTexts;

describe.each([
  ['slow', { delay: 31_000, data: 1 }, ['TIME_OUT', tooSlow]],
  ['refused with a text', { refuse: 'Optaget' }, ['WRONG_COMBINATION', 'Optaget']],
  ['refused with a code', { refuse: '', code: 4 }, ['TOO_MANY_ATTEMPTS', generic]],
  ['answered with broken JSON', { text: '{"Succeeded": tr' }, ['GENERIC', generic]],
  ['answered with nothing', { text: 'null' }, ['WRONG_COMBINATION', generic]],
  ['broken inside the server', { status: 500, text: 'Ups' }, ['GENERIC', generic]],
  ['forbidden without a login', { status: 403 }, ['GENERIC', generic]],
  ['cut off', { drop: true }, ['GENERIC', noInternet]],
])('a request that is %s', (_, mood, alert) => {
  test.each([0, 2])('shows one alert after %i retries', async (retry) => {
    const app = createTestApp({ park: { moods: [{ path: 'Call', ...mood }] } });
    const failure = jest.fn();
    await runToEnd(app, () => handleControllerRequest('/Call', 'post', {}, { retry, failure }));

    expect(app.park.log).toHaveLength(retry + 1);
    expect(failure).toHaveBeenCalledTimes(1);
    expect(alertsOf(app)).toEqual([alert]);
  });

  test('shows no alert when a retry succeeds, and its data is used once', async () => {
    const app = createTestApp({
      park: {
        moods: [
          { path: '*', data: 'here' },
          { path: 'Call', ...mood, times: 1 },
        ],
      },
    });
    const success = jest.fn();
    await runToEnd(app, () => handleControllerRequest('/Call', 'post', {}, { retry: 2, success }));

    expect(app.park.log).toHaveLength(2);
    expect(success.mock.calls).toEqual([['here', undefined]]);
    expect(alertsOf(app)).toEqual([]);
  });
});

test('a refused login only logs the user out', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', status: 403 }] } });
  logIn(app);
  const failure = jest.fn();
  await runToEnd(app, () =>
    handleControllerRequest('/Call', 'get', null, { throws: true, failure }),
  );

  const logouts = app.actions.filter(({ type }) => type === 'LOG_OUT_TOKEN_EXPIRED_REQUEST');
  expect(logouts).toHaveLength(1);
  expect(failure).not.toHaveBeenCalled();
  expect(alertsOf(app)).toEqual([]);
});

test.each([
  ['silences the alert', true, {}, 0],
  ['forces the alert', false, { silentErrors: true }, 1],
  ['leaves a silent request silent', undefined, { silentErrors: true }, 0],
])('the failure step %s', async (_, verdict, options, alerts) => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', drop: true }] } });
  const failure = () => verdict;
  const request = () => handleControllerRequest('/Call', 'get', {}, { ...options, failure });
  await runToEnd(app, request);
  expect(alertsOf(app)).toHaveLength(alerts);
});

describe('a form', () => {
  const idMapping = { Email: 'LoginFormEmail' };

  test.each([
    ['shows errors at its own fields', { LoginFormEmail: 'Ukendt' }, { Email: 'Ukendt' }, []],
    [
      'shows errors of fields that it does not have in an alert',
      { Age: 'For ung' },
      null,
      ['For ung'],
    ],
    ['shows the error of the reply when no field has one', { Age: '' }, null, ['Prøv senere']],
  ])('%s', async (_, formErrors, shown, alerts) => {
    const app = createTestApp({
      park: { moods: [{ path: 'Call', refuse: 'Prøv senere', formErrors }] },
    });
    const show = jest.fn();
    const failure = jest.fn();
    const options = { idMapping, formErrors: show, failure };
    await runToEnd(app, () => handleControllerFormRequest('/Call', { Form: {} }, options));

    expect(show.mock.calls.map(([, errors]) => errors as unknown)).toEqual(shown ? [shown] : []);
    expect(failure).toHaveBeenCalledTimes(shown ? 0 : 1);
    expect(alertsOf(app).map(([, text]) => text)).toEqual(alerts);
  });
});

test('a saga that waits for an alert continues when the alert of a failed request replaces it', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Call', drop: true }] } });
  const read = showAlert({ text: 'Ok' });
  await runToEnd(app, () => handleControllerRequest('/Call', 'get'));
  await expect(read).resolves.toBeUndefined();
});
