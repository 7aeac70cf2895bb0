import type { Action } from '@reduxjs/toolkit';

import type { AppState } from '@/core/store/appState';
import { createConnection } from '@/core/store/connection';

export type ContextOptions = {
  /** The basket meant, where it is not the one of the purchase under way. */
  queryBasketId?: string;
  /** Sends the login that an account flow holds before it is complete. */
  tempLogin?: boolean;
};

/** What the app tells each request: who asks, for which basket, and how an expired login ends. */
export type RequestContext = {
  headers: (state: AppState, options: ContextOptions) => Record<string, string>;
  loginToken: (state: AppState) => string | null;
  isLoggedIn: (state: AppState) => boolean;
  logOutOnTokenExpired: () => Action;
};

export const requestContext = createConnection<RequestContext>('The request context');

/** What these controllers answer is about one member alone. */
const memberPaths = /^\/(MitVelora\/(?!MitVuruzaZivLogin)|AppShop\/App(ZulBenefit|RidePhoto)\/)/;

/**
 * Whether the member who asked has left before the answer came. Then it is not for whoever holds the
 * phone now, and a refused token of the one must not log out the other.
 */
export const isForgotten =
  (path: string, askedWith: string | null, status?: number) => (state: AppState) =>
    Boolean(askedWith) &&
    askedWith !== requestContext.get().loginToken(state) &&
    (status === 403 || memberPaths.test(path));
