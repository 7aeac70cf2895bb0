import type { SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { Parameters } from '@/server/requests/serverApi';
import { askController, type Answer, type RequestOptions } from '@/server/requests/serverRequests';

import { purchaseSelectors } from './purchaseSlice';

/** The buyer has created an account during the purchase and not confirmed its email address yet. */
const usesTempLogin = (state: AppState) =>
  !mitVeloraSelector.isLoggedIn(state) &&
  Boolean(mitVeloraSelector.tempLoginToken(state)) &&
  purchaseSelectors.profileCreatedDuringPurchase(state);

/** The buyer has an account, which is required for a payment. */
export const hasBuyer = (state: AppState) =>
  (mitVeloraSelector.isLoggedIn(state) && Boolean(mitVeloraSelector.loginToken(state))) ||
  usesTempLogin(state);

/**
 * The address of the account that buys: the member's, or that of an account created in this purchase.
 * Null before the login or sign-up, and for a member without an address.
 */
export const buyerEmail = (state: AppState) =>
  usesTempLogin(state) ? mitVeloraSelector.tempEmail(state) : mitVeloraSelector.primaryEmail(state);

/** Sends a checkout request with the buyer's login, or with the token of a new account. */
export function* askAsBuyer<Data>(
  path: string,
  data: Parameters,
  options: RequestOptions = {},
): SagaGenerator<Answer<Data | null | undefined>> {
  const tempLogin = yield* appSelect(usesTempLogin);
  return yield* askController<Data>(path, data, { ...options, tempLogin, mayBeEmpty: true });
}
