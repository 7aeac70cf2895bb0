import type { Action } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createConnection } from '@/core/store/connection';

export type ContextOptions = {
  /** The basket meant, where it is not the one of the purchase under way. */
  queryBasketId?: string;
  /** Sends the login that an account flow holds before it is complete. */
  tempLogin?: boolean;
};

/** What the app adds to each request, and how an expired login ends. */
export type RequestContext = {
  headers: (
    state: AppState,
    options: ContextOptions,
  ) => Partial<Record<'BasketId' | 'TempToken' | 'LoginToken', string>>;
  loginToken: (state: AppState) => string | null;
  logOutOnTokenExpired: () => Action;
};

export const requestContext = createConnection<RequestContext>('The request context');

/** The login that a request carries; null for a request without one. */
export const loginOf = (options: ContextOptions) => (state: AppState) =>
  requestContext.get().headers(state, options).LoginToken ?? null;

/** Whether the login that a request was sent with has ended since. */
export const hasLoginEnded = (sentWith: string | null) => (state: AppState) =>
  sentWith !== null && sentWith !== requestContext.get().loginToken(state);
