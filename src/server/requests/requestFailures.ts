import type { Action } from '@reduxjs/toolkit';
import { call, delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { ErrorModalKind } from '@/core/alerts/errorModals';
import type { TextId } from '@/core/language/textIds';

import { TIMEOUT } from './deadline';
import { requestContext } from './requestContext';
import { NO_CONNECTION, ServerCallError } from './serverApi';

export type FailureOptions = {
  /** Throws the failure on to the caller, once it has been handled here. */
  throws?: boolean;
  silentErrors?: boolean;
  /** Milliseconds before the alert of a failed connection. */
  delayAlertTime?: number;
};

export type FailureSteps = {
  /** The action that set the request off; the steps get it back. */
  action?: Action;
  /**
   * Returns true to silence the alert, false to force it, nothing to leave it. Only a refusal has an
   * error code, and only an HTTP error has a status.
   */
  failure?: (message: string, errorCode?: number, status?: number, action?: Action) => unknown;
};

/** The server understood the request and said no. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly errorCode: number,
    /** The form shows it at its fields: nobody else has anything to add. */
    readonly shownByForm = false,
  ) {
    super(message);
  }
}

/** What shows that there is no answer; all other failures get the generic text. */
const transportAlerts = new Map<string, [TextId, ErrorModalKind]>([
  [NO_CONNECTION, ['GeneralNoInternetDescription', 'GENERIC']],
  [TIMEOUT, ['GeneralTimeoutDescription', 'TIME_OUT']],
]);

/** Says that a request failed; what the server wrote into a broken answer is not for visitors. */
export function* alertServerError(message: string, delayAlertTime = 0) {
  const [textId, kind] = transportAlerts.get(message) ?? ['ErrorTextGeneric', 'GENERIC'];
  if (delayAlertTime) yield* delay(delayAlertTime);
  void showAlert({ text: textId, animation: kind });
}

/** What every failed request comes to: a logout, the caller's own step, an alert, an exception. */
export function* handleError(
  error: unknown,
  path: string,
  {
    action,
    failure,
    hadLogin = false,
    ...options
  }: FailureOptions & FailureSteps & { hadLogin?: boolean },
) {
  const message = error instanceof Error ? error.message : String(error);
  const status = error instanceof ServerCallError ? error.code : undefined;
  const errorCode = error instanceof Refusal ? error.errorCode : undefined;
  console.log('Request failed', path, message);

  // Without a login there is none that the server could have refused.
  if (status === 403 && hadLogin) {
    yield* put(requestContext.get().logOutOnTokenExpired());
    return;
  }
  const verdict = failure && (yield* call(failure, message, errorCode, status, action));
  const silent = typeof verdict === 'boolean' ? verdict : options.silentErrors;
  if (!silent) yield* call(alertServerError, message, options.delayAlertTime);
  if (options.throws) throw new Error(message);
}
