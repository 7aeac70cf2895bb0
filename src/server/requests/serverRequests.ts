import type { Action } from '@reduxjs/toolkit';
import { Keyboard } from 'react-native';
import { call, delay, type SagaGenerator } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import { getErrorModalToShowFromErrorCode } from '@/core/alerts/errorModals';
import { textSelector } from '@/core/language/textSlice';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import {
  mapErrorsToInput,
  type FieldTexts,
  type IdMapping,
  type ServerForm,
} from '@/server/forms/serverForms';

import { hasLoginEnded, loginOf, requestContext, type ContextOptions } from './requestContext';
import {
  alertServerError,
  handleError,
  Refusal,
  type FailureOptions,
  type FailureSteps,
} from './requestFailures';
import { callServer, ServerCallError, withDeviceParameters, type Parameters } from './serverApi';

export type RequestOptions = FailureOptions &
  ContextOptions & {
    /** How often to try again, every three seconds. Only the last failure is shown. */
    retry?: number;
    /** Timeout of each sendOnce in milliseconds. */
    timeout?: number;
    /**
     * Accepts the answer even if the user has logged out in the meantime. For data that belongs to
     * the phone and not to the member: the park's lists, a payment in progress, and always a
     * request that names a basket.
     */
    outlivesLogin?: boolean;
    /** Shows the first field error as an alert. */
    alertFirstError?: boolean;
  };

export type RequestFailure = {
  ok: false;
  /**
   * `refused`: the server said no, and nothing has changed. `loggedOut`: the login has expired, and
   * the user is being logged out. `late`: the user has logged out or changed since the request was
   * sent. `unknown`: there was no usable answer, so the server may have done what was asked.
   */
  why: 'refused' | 'loggedOut' | 'late' | 'unknown';
  message: string;
  /** Set only when the server refused. */
  errorCode?: number;
};

/**
 * The result of a request. Failures have already been shown to the user, unless `silentErrors` is
 * set.
 */
export type Answer<Data> = { ok: true; data: Data } | RequestFailure;

/** What the caller does with the answer. Each step may be a saga or a plain function. */
export type RequestSteps<Data> = FailureSteps & {
  success?: (data: Data, action?: Action) => unknown;
};

type FormRequestSteps<Data> = RequestSteps<Data> & {
  /** Gets the errors by the form's field ids. If it throws, the request fails. */
  formErrors?: (error: Error, errors: FieldTexts) => unknown;
  idMapping?: IdMapping;
};

/** The reply of every controller. */
type ControllerReply<Data = unknown> = {
  Succeeded?: boolean;
  Data?: Data;
  Error?: string;
  ErrorCode?: number;
  FormErrors?: FieldTexts;
};

const RETRY_PAUSE_MS = 3000;
const LOGIN_ENDED = 'The login has ended';

/** The bulk data is not wrapped in a `ControllerReply`. */
const isBulkData = (path: string) => path.includes('AppShop/AppData');

/**
 * Shows errors at the form's fields. Returns a text for an alert if no field of the form matches.
 */
type ExplainFields = (errors: FieldTexts) => SagaGenerator<string | undefined>;

type ControllerRequest<Data> = RequestSteps<Data> &
  RequestOptions & {
    /** Treats a successful answer without data as a failure. */
    needsData?: boolean;
    path: string;
    method: 'get' | 'post';
    data?: Parameters | null;
    explainFields?: ExplainFields;
  };

const filled = (texts: FieldTexts = {}): FieldTexts =>
  Object.fromEntries(Object.entries(texts).filter(([, text]) => text));

/** Shows why the server refused and returns the matching error. */
function* explainRefusal(
  reply: ControllerReply | null,
  { alertFirstError, explainFields, silentErrors }: ControllerRequest<never>,
) {
  const getText = yield* appSelect(textSelector.getText);
  const errorCode = reply?.ErrorCode ?? 0;
  const fieldErrors = filled(reply?.FormErrors);
  const [fieldError] = Object.values(fieldErrors);

  if (explainFields && fieldError && !alertFirstError) {
    const text = yield* call(explainFields, fieldErrors);
    if (!text || silentErrors) return new Refusal('', errorCode, true);
    void showAlert({ text: { raw: text } });
    return new Refusal('', errorCode);
  }
  const text = fieldError || reply?.Error || getText('ErrorTextGeneric');
  if (!silentErrors) {
    void showAlert({
      text: { raw: text },
      animation: getErrorModalToShowFromErrorCode(errorCode),
    });
  }
  return new Refusal(text, errorCode);
}

function* sendOnce<Data>(
  request: ControllerRequest<Data>,
  isLate: (state: AppState) => boolean,
  isLast: boolean,
) {
  const { path, method, data, action, success, timeout } = request;
  // A retry must not be sent with another user's login.
  if (yield* appSelect(isLate)) throw new Error(LOGIN_ENDED);
  const headers = yield* appSelect((state) => requestContext.get().headers(state, request));
  const parameters = withDeviceParameters(data);
  const reply = yield* call(callServer<ControllerReply<Data> | null>, path, method, {
    [method === 'get' ? 'query' : 'body']: parameters,
    headers,
    deadline: timeout,
  });
  if (yield* appSelect(isLate)) throw new Error(LOGIN_ENDED);
  if (!reply || !(reply.Succeeded || isBulkData(path))) {
    // Show nothing yet, because the next sendOnce may succeed.
    if (!isLast) throw new Refusal(reply?.Error ?? '', reply?.ErrorCode ?? 0);
    throw yield* explainRefusal(reply, request as ControllerRequest<never>);
  }
  const payload = (isBulkData(path) ? reply : reply.Data) as Data;
  if (request.needsData && payload == null) throw new Error('The answer has no data');
  if (success) yield* call(success, payload, action);
  return payload;
}

function* send<Data>(request: ControllerRequest<Data>): SagaGenerator<Answer<Data>> {
  const login = yield* appSelect(loginOf(request));
  const hasEnded = hasLoginEnded(login);
  const { queryBasketId, outlivesLogin = queryBasketId !== undefined } = request;
  const isLate = outlivesLogin ? () => false : hasEnded;
  for (let retries = request.retry ?? 0; ; retries -= 1) {
    try {
      return { ok: true, data: yield* sendOnce(request, isLate, retries <= 0) };
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      const status = error instanceof ServerCallError ? error.code : undefined;
      // The refusal was for a login that has already ended, so ignore it.
      if (yield* appSelect(status === 403 ? hasEnded : isLate)) {
        if (request.throws) throw error;
        return { ok: false, why: 'late', message };
      }
      // Trying again with an expired login would fail again.
      const isLoggedOut = status === 403 && login !== null;
      if (retries <= 0 || isLoggedOut) {
        const isRefusal = error instanceof Refusal;
        yield* handleError(error, request.path, {
          ...request,
          hadLogin: login !== null,
          silentErrors: isRefusal || request.silentErrors,
          failure: isRefusal && error.shownByForm ? undefined : request.failure,
        });
        if (isRefusal) return { ok: false, why: 'refused', message, errorCode: error.errorCode };
        return { ok: false, why: isLoggedOut ? 'loggedOut' : 'unknown', message };
      }
      yield* delay(RETRY_PAUSE_MS);
    }
  }
}

type AskOptions = RequestOptions & Pick<FailureSteps, 'failure'> & { method?: 'get' | 'post' };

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

/** Shows the failure of a request that was sent with `silentErrors`. */
export function* explainFailure({ why, message, errorCode }: RequestFailure) {
  if (why === 'unknown') yield* call(alertServerError, message);
  if (why !== 'refused') return;
  void showAlert({
    text: { raw: message },
    animation: getErrorModalToShowFromErrorCode(errorCode ?? 0),
  });
}

/**
 * Posts a form. If the server finds an error in a field, the user sees that error as the reason.
 */
export function askForm<Data>(path: string, form: ServerForm, options?: AskOptions) {
  Keyboard.dismiss();
  return askController<Data>(path, form, { ...options, mayBeEmpty: true });
}

function* dataOf<Data>(request: ControllerRequest<Data>): SagaGenerator<Data | undefined> {
  const answer = yield* send(request);
  return answer.ok ? answer.data : undefined;
}

/** Older form of `askController`: returns undefined after a failure or an answer without data. */
export const handleControllerRequest = <Data>(
  path: string,
  method: 'get' | 'post',
  data?: Parameters | null,
  options: RequestSteps<Data> & RequestOptions = {},
) => dataOf<Data>({ ...options, path, method, data });

/** Posts a form; `formErrors` gets the server's errors by the form's field ids. */
export function handleControllerFormRequest<Data>(
  path: string,
  body: ServerForm,
  { formErrors, idMapping, ...options }: FormRequestSteps<Data> & RequestOptions = {},
) {
  function* explainFields(errors: FieldTexts): SagaGenerator<string | undefined> {
    const known = Object.values(idMapping ?? {});
    const fields = Object.keys(errors);
    if (idMapping && !fields.some((field) => known.includes(field))) {
      return Object.values(errors)[0];
    }
    const ownErrors = mapErrorsToInput(errors, idMapping);
    if (formErrors) yield* call(formErrors, new Error('Submission Error'), ownErrors);
    return undefined;
  }
  Keyboard.dismiss();
  return dataOf<Data>({ ...options, path, method: 'post', data: body, explainFields });
}

type PlainRequest<Reply, Result = Reply> = FailureOptions &
  FailureSteps & {
    query?: Parameters | null;
    body?: unknown;
    /** Its result replaces the reply. */
    success?: (reply: Reply, action?: Action) => Result | SagaGenerator<Result>;
  };

/** Requests a plain page of a server: without `ControllerReply`, login and retries. */
export function* handleRequest<Reply, Result = Reply>(
  url: string,
  method: 'get' | 'post',
  { query, body, success, ...options }: PlainRequest<Reply, Result> = {},
): SagaGenerator<Result | undefined> {
  try {
    const parameters = withDeviceParameters(query);
    const reply = yield* call(callServer<Reply>, url, method, { query: parameters, body });
    if (!success) return reply as unknown as Result;
    return (yield* call(success, reply, options.action)) as Result;
  } catch (error) {
    yield* handleError(error, url, options);
    return undefined;
  }
}
