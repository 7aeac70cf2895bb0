import { Keyboard } from 'react-native';
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { getErrorModalToShowFromErrorCode } from '@/core/alerts/errorModals';
import type { TextId } from '@/core/language/textIds';
import { textSelector } from '@/core/language/textSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import type { ServerForm } from '@/server/forms/serverForms';

import { TIMEOUT } from './deadline';
import {
  hasLoginEnded,
  isLoggedInAnew,
  loginOf,
  requestContext,
  type ContextOptions,
} from './requestContext';
import { alertServerError } from './requestFailures';
import { callServer, ServerCallError, withDeviceParameters, type Parameters } from './serverApi';
import { servesOthers } from './servesOthers';

export type RequestOptions = ContextOptions & {
  silentErrors?: boolean;
  /**
   * How often to try again, every three seconds. Only the last failure is shown. After a timeout
   * there is no other try: the user has waited long enough.
   */
  retry?: number;
  /** Timeout of each attempt in milliseconds. */
  timeout?: number;
  /**
   * Accepts the answer even if the user has logged out in the meantime. For data that belongs to
   * the phone and not to the member: the park's lists, a payment in progress, and always a
   * request that names a basket.
   */
  outlivesLogin?: boolean;
  /**
   * For a request that logs in: ignores the answer if somebody else has logged in since, for example
   * by a link from a mail.
   */
  isLogin?: boolean;
  /**
   * For a change that the app cannot look up afterwards: tells the user, if there is no answer, that
   * the server may have made it.
   */
  unclearText?: TextId;
};

export type RequestFailure = {
  ok: false;
  /**
   * `refused`: the server said no, and nothing has changed. `loggedOut`: the login has expired, and
   * the user is being logged out. `late`: the user has logged out or changed since the request was
   * sent. `unknown`: there was no usable answer, so the server may have done what was asked. After
   * that, `changeOnServer` looks: `notMade` means that the server has not done it, `unclear` that the
   * app could not see it. Requests with `unclearText` are `unclear` at once.
   */
  why: 'refused' | 'loggedOut' | 'late' | 'unknown' | 'notMade' | 'unclear';
  message: string;
  /** Set only when the server refused. */
  errorCode?: number;
};

/**
 * The result of a request. Failures have already been shown to the user, unless `silentErrors` is
 * set.
 */
export type Answer<Data> = { ok: true; data: Data } | RequestFailure;

type WithoutLogin = RequestFailure & { why: 'loggedOut' | 'late' };

/** Whether a request failed because the login has ended. Then the user needs no explanation. */
export const isWithoutLogin = (result: { ok: true } | RequestFailure): result is WithoutLogin =>
  !result.ok && (result.why === 'loggedOut' || result.why === 'late');

/** The reply of every controller. */
type ControllerReply<Data = unknown> = {
  Succeeded?: boolean;
  Data?: Data;
  Error?: string;
  ErrorCode?: number;
  FormErrors?: Record<string, string>;
};

const RETRY_PAUSE_MS = 3000;
const LOGIN_ENDED = 'The login has ended';

/** The bulk data is not wrapped in a `ControllerReply`. */
const isBulkData = (path: string) => path.includes('AppShop/AppData');

type ControllerRequest = RequestOptions & {
  /** Treats a successful answer without data as a failure. */
  needsData?: boolean;
  path: string;
  method: 'get' | 'post';
  data?: Parameters | null;
};

/** The server understood the request and refused it. */
class Refusal extends Error {
  constructor(
    message: string,
    readonly errorCode: number,
  ) {
    super(message);
  }
}

/** The first field error is the most exact reason. */
const reasonOf = ({ FormErrors, Error: reason }: ControllerReply) =>
  Object.values(FormErrors ?? {}).find(Boolean) || reason;

function* sendOnce<Data>(
  request: ControllerRequest,
  isLate: (state: AppState) => boolean,
  headers: Record<string, string>,
) {
  const { path, method, data, timeout } = request;
  // A retry must not be sent with another user's login.
  if (yield* appSelect(isLate)) throw new Error(LOGIN_ENDED);
  const parameters = withDeviceParameters(data);
  const reply = yield* call(callServer<ControllerReply<Data> | null>, path, method, {
    [method === 'get' ? 'query' : 'body']: parameters,
    headers,
    deadline: timeout,
  });
  if (yield* appSelect(isLate)) throw new Error(LOGIN_ENDED);
  if (!reply || !(reply.Succeeded || isBulkData(path))) {
    const getText = yield* appSelect(textSelector.getText);
    const reason = reply && reasonOf(reply);
    throw new Refusal(reason || getText('ErrorTextGeneric'), reply?.ErrorCode ?? 0);
  }
  const payload = (isBulkData(path) ? reply : reply.Data) as Data;
  if (request.needsData && payload == null) throw new Error('The answer has no data');
  return payload;
}

/**
 * Sends a request. A login is over only if the server refuses it with 403, answers others, and then
 * refuses it again: the first refusal may have been the last one of a firewall.
 */
function* sendWithLogin<Data>(
  request: ControllerRequest,
  isLate: (state: AppState) => boolean,
  login: string | null,
) {
  // Also for the repetition: by then the buyer may have another basket, which must not be paid.
  const headers = yield* appSelect((state) => requestContext.get().headers(state, request));
  try {
    return yield* sendOnce<Data>(request, isLate, headers);
  } catch (error) {
    const isRefused = error instanceof ServerCallError && error.code === 403 && login !== null;
    if (!isRefused || (yield* appSelect(hasLoginEnded(login)))) throw error;
    if (!(yield* call(servesOthers))) throw new Error('The server refuses all requests');
    if (yield* appSelect(hasLoginEnded(login))) throw error;
    return yield* sendOnce<Data>(request, isLate, headers);
  }
}

/** Shows the failure of a request that was sent with `silentErrors`. */
export function* explainFailure(
  { why, message, errorCode }: RequestFailure,
  unclearText: TextId = 'ChangeUnclear',
) {
  if (why === 'unknown') yield* call(alertServerError, message);
  if (why === 'notMade') void showAlert({ text: 'ChangeNotMade' });
  if (why === 'unclear') void showAlert({ title: 'ChangeUnclearTitle', text: unclearText });
  if (why !== 'refused') return;
  void showAlert({
    text: { raw: message },
    animation: getErrorModalToShowFromErrorCode(errorCode ?? 0),
  });
}

function* send<Data>(request: ControllerRequest): SagaGenerator<Answer<Data>> {
  const login = yield* appSelect(loginOf(request));
  const hasEnded = hasLoginEnded(login);
  const { queryBasketId, outlivesLogin = queryBasketId !== undefined, unclearText } = request;
  let isLate = outlivesLogin ? () => false : hasEnded;
  if (request.isLogin) isLate = isLoggedInAnew(yield* appSelect(requestContext.get().loginToken));
  for (let retries = request.retry ?? 0; ; retries -= 1) {
    try {
      return { ok: true, data: yield* sendWithLogin<Data>(request, isLate, login) };
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      const status = error instanceof ServerCallError ? error.code : undefined;
      // The refusal was for a login that has already ended, so ignore it.
      if (yield* appSelect(status === 403 ? hasEnded : isLate)) {
        return { ok: false, why: 'late', message };
      }
      // Trying again with an expired login would fail again.
      const isLoggedOut = status === 403 && login !== null;
      if (retries > 0 && !isLoggedOut && message !== TIMEOUT) {
        yield* delay(RETRY_PAUSE_MS);
        continue;
      }
      console.log('Request failed', request.path, message);
      if (isLoggedOut) {
        yield* put(requestContext.get().logOutOnTokenExpired());
        return { ok: false, why: 'loggedOut', message };
      }
      const failure: RequestFailure =
        error instanceof Refusal
          ? { ok: false, why: 'refused', message, errorCode: error.errorCode }
          : { ok: false, why: unclearText ? 'unclear' : 'unknown', message };
      if (!request.silentErrors) yield* call(explainFailure, failure, unclearText);
      return failure;
    }
  }
}

type AskOptions = RequestOptions & {
  /** `post` if not set. With `get`, the data is sent in the address. */
  method?: 'get' | 'post';
};

/**
 * Calls the park's server and returns what happened. A success without data counts as a failure,
 * unless the options say `mayBeEmpty`.
 */
export function askController<Data>(
  path: string,
  data?: Parameters | null,
  options?: AskOptions,
): SagaGenerator<Answer<NonNullable<Data>>>;
/** With `mayBeEmpty` the answer may have no data. */
export function askController<Data = unknown>(
  path: string,
  data: Parameters | null,
  options: AskOptions & { mayBeEmpty: true },
): SagaGenerator<Answer<Data | null | undefined>>;
export function askController(
  path: string,
  data?: Parameters | null,
  { mayBeEmpty = false, ...options }: AskOptions & { mayBeEmpty?: boolean } = {},
): SagaGenerator<Answer<unknown>> {
  return send({ method: 'post', ...options, path, data, needsData: !mayBeEmpty });
}

/**
 * Posts a form. If the server finds an error in a field, the user sees that error as the reason.
 */
export function askForm<Data>(path: string, form: ServerForm, options?: AskOptions) {
  Keyboard.dismiss();
  return askController<Data>(path, form, { ...options, mayBeEmpty: true });
}

/**
 * Requests a plain page of a server: without `ControllerReply`, login and retries. Returns undefined
 * after a failure and shows no alert.
 */
export function* handleRequest<Reply>(
  url: string,
  method: 'get' | 'post',
  { query, body }: { query?: Parameters | null; body?: unknown } = {},
): SagaGenerator<Reply | undefined> {
  try {
    const parameters = withDeviceParameters(query);
    return yield* call(callServer<Reply>, url, method, { query: parameters, body });
  } catch (error) {
    console.log('Request failed', url, error instanceof Error ? error.message : String(error));
    return undefined;
  }
}
