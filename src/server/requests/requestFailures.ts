import type { Action } from '@reduxjs/toolkit';
import { call, delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { ErrorModalKind } from '@/core/alerts/errorModals';
import type { TextId } from '@/core/language/textIds';

import { TIMEOUT } from './deadline';
import { requestContext } from './requestContext';
import { NO_CONNECTION, ServerCallError } from './serverApi';

export type FailureOptions = {
  /** Throws the error again after it has been handled here. */
  throws?: boolean;
  silentErrors?: boolean;
  /** Milliseconds to wait before the alert about a failed connection. */
  delayAlertTime?: number;
};

export type FailureSteps = {
  /** The action that started the request; it is passed to the steps. */
  action?: Action;
  /**
   * Returns true to suppress the alert, false to force it, or nothing to keep the default.
   * `errorCode` is set only when the server refused, `status` only after an HTTP error.
   */
  failure?: (message: string, errorCode?: number, status?: number, action?: Action) => unknown;
};

/** The server understood the request and refused it. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly errorCode: number,
    /** The form shows the error at its fields, so no alert is needed. */
    readonly shownByForm = false,
  ) {
    super(message);
  }
}

/** Alerts for failed connections. All other errors get the generic text. */
const transportAlerts = new Map<string, [TextId, ErrorModalKind]>([
  [NO_CONNECTION, ['GeneralNoInternetDescription', 'GENERIC']],
  [TIMEOUT, ['GeneralTimeoutDescription', 'TIME_OUT']],
]);

/**
 * Shows that a request failed. The server's text is not shown, because it is not meant for
 * visitors.
 */
export function* alertServerError(message: string, delayAlertTime = 0) {
  const [textId, kind] = transportAlerts.get(message) ?? ['ErrorTextGeneric', 'GENERIC'];
  if (delayAlertTime) yield* delay(delayAlertTime);
  void showAlert({ text: textId, animation: kind });
}

/**
 * Handles every failed request: logs out, calls the caller's `failure`, shows an alert, or throws.
 */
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

  // Only a request with a login can fail because the login has expired.
  if (status === 403 && hadLogin) {
    yield* put(requestContext.get().logOutOnTokenExpired());
    return;
  }
  const verdict = failure && (yield* call(failure, message, errorCode, status, action));
  const silent = typeof verdict === 'boolean' ? verdict : options.silentErrors;
  if (!silent) yield* call(alertServerError, message, options.delayAlertTime);
  if (options.throws) throw new Error(message);
}
