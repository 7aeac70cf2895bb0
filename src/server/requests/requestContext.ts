import type { Action } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createConnection } from '@/core/store/connection';

export type ContextOptions = {
  /** The id of the basket, if it is not the one of the current purchase. */
  queryBasketId?: string;
  /** Sends the temporary login of an account flow that is not complete yet. */
  tempLogin?: boolean;
  /** Sends no login, because the request is about something that belongs to another member. */
  withoutLogin?: boolean;
};

/** What the app adds to each request, and what happens when the login has expired. */
export type RequestContext = {
  headers: (
    state: AppState,
    options: ContextOptions,
  ) => Partial<Record<'BasketId' | 'TempToken' | 'LoginToken', string>>;
  loginToken: (state: AppState) => string | null;
  logOutOnTokenExpired: () => Action;
};

export const requestContext = createConnection<RequestContext>('The request context');

/** The login token that a request sends; null for a request without a login. */
export const loginOf = (options: ContextOptions) => (state: AppState) =>
  requestContext.get().headers(state, options).LoginToken ?? null;

/** Whether the user has logged out, or logged in again, since the request was sent. */
export const hasLoginEnded = (sentWith: string | null) => (state: AppState) =>
  sentWith !== null && sentWith !== requestContext.get().loginToken(state);

/** Whether somebody has logged in since this was the login token of the app. */
export const isLoggedInAnew = (before: string | null) => (state: AppState) => {
  const now = requestContext.get().loginToken(state);
  return now !== null && now !== before;
};
