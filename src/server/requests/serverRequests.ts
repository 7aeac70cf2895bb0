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
    /** So many further attempts, three seconds apart; only the last one's failure is told. */
    retry?: number;
    /** Milliseconds until an attempt counts as failed. */
    timeout?: number;
    /**
     * The answer counts also when the login that the request was sent with has ended meanwhile. For
     * what belongs to the phone and not to the member: the park's lists, a payment under way, and
     * always a basket that the request names.
     */
    outlivesLogin?: boolean;
    /** Tells the first field error as the reply's own. */
    alertFirstError?: boolean;
  };

export type RequestFailure = {
  ok: false;
  /**
   * `refused`: the server said no, and nothing has changed. `loggedOut`: the login has expired, and
   * the logout is under way. `late`: another member, or none, is logged in now. `unknown`: no usable
   * answer came, so the server may have done what was asked.
   */
  why: 'refused' | 'loggedOut' | 'late' | 'unknown';
  message: string;
  /** Of a refusal. */
  errorCode?: number;
};

/** What became of a request. The visitor has been told about a failure, unless it is silent. */
export type Answer<Data> = { ok: true; data: Data } | RequestFailure;

/** What a caller does with the answer. Each step may be a saga or a plain function. */
export type RequestSteps<Data> = FailureSteps & {
  success?: (data: Data, action?: Action) => unknown;
};

type FormRequestSteps<Data> = RequestSteps<Data> & {
  /** Gets the errors under the form's own field ids; what it throws fails the request. */
  formErrors?: (error: Error, errors: FieldTexts) => unknown;
  idMapping?: IdMapping;
};

/** The form in which every controller answers. */
type ControllerReply<Data = unknown> = {
  Succeeded?: boolean;
  Data?: Data;
  Error?: string;
  ErrorCode?: number;
  FormErrors?: FieldTexts;
};

const RETRY_PAUSE = 3000;
const LOGIN_ENDED = 'The login has ended';

/** The bulk data comes without the envelope. */
const isBulkData = (path: string) => path.includes('AppShop/AppData');

/** Shows the form's errors; gives a text for an alert when they belong to none of its fields. */
type ExplainFields = (errors: FieldTexts) => SagaGenerator<string | undefined>;

type ControllerRequest<Data> = RequestSteps<Data> &
  RequestOptions & {
    /** A successful answer without data counts as a failure. */
    needsData?: boolean;
    path: string;
    method: 'get' | 'post';
    data?: Parameters | null;
    explainFields?: ExplainFields;
  };

const filled = (texts: FieldTexts = {}): FieldTexts =>
  Object.fromEntries(Object.entries(texts).filter(([, text]) => text));

/** Tells why the server said no and gives the failure that this makes. */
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

function* attempt<Data>(
  request: ControllerRequest<Data>,
  isLate: (state: AppState) => boolean,
  isLast: boolean,
) {
  const { path, method, data, action, success, timeout } = request;
  // A later attempt must not go out with another login.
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
    // Nothing is told while there is hope.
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
      return { ok: true, data: yield* attempt(request, isLate, retries <= 0) };
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error);
      const status = error instanceof ServerCallError ? error.code : undefined;
      // A refusal of the former login is no news either.
      if (yield* appSelect(status === 403 ? hasEnded : isLate)) {
        if (request.throws) throw error;
        return { ok: false, why: 'late', message };
      }
      // Another attempt with a refused login would end the same way.
      const isLoggedOut = status === 403 && login !== null;
      if (retries <= 0 || isLoggedOut) {
        const told = error instanceof Refusal;
        yield* handleError(error, request.path, {
          ...request,
          hadLogin: login !== null,
          silentErrors: told || request.silentErrors,
          failure: told && error.shownByForm ? undefined : request.failure,
        });
        if (told) return { ok: false, why: 'refused', message, errorCode: error.errorCode };
        return { ok: false, why: isLoggedOut ? 'loggedOut' : 'unknown', message };
      }
      yield* delay(RETRY_PAUSE);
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

/** Tells the user about a failure of a request that was sent with `silentErrors`. */
export function* explainFailure({ why, message, errorCode }: RequestFailure) {
  if (why === 'unknown') yield* call(alertServerError, message);
  if (why !== 'refused') return;
  void showAlert({
    text: { raw: message },
    animation: getErrorModalToShowFromErrorCode(errorCode ?? 0),
  });
}

/** Posts a form. What the server finds wrong in a field is the reason that the user reads. */
export function askForm<Data>(path: string, form: ServerForm, options?: AskOptions) {
  Keyboard.dismiss();
  return askController<Data>(path, form, { ...options, mayBeEmpty: true });
}

function* dataOf<Data>(request: ControllerRequest<Data>): SagaGenerator<Data | undefined> {
  const answer = yield* send(request);
  return answer.ok ? answer.data : undefined;
}

/** The older form of `askController`: returns nothing after a failure, and after an empty answer. */
export const handleControllerRequest = <Data>(
  path: string,
  method: 'get' | 'post',
  data?: Parameters | null,
  options: RequestSteps<Data> & RequestOptions = {},
) => dataOf<Data>({ ...options, path, method, data });

/** Posts a form; the server's field errors come back under the form's own field ids. */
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
    /** What it gives takes the place of the reply. */
    success?: (reply: Reply, action?: Action) => Result | SagaGenerator<Result>;
  };

/** Calls a plain page of a server: no envelope, no login, no second attempt. */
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
