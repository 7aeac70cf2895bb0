import { delay, type SagaGenerator } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { Parameters } from '@/server/requests/serverApi';
import { askController, type Answer, type RequestOptions } from '@/server/requests/serverRequests';

import { purchaseSelectors } from './purchaseSlice';

/** The buyer has made an account on the way, and its address is not confirmed yet. */
export const usesTempLogin = (state: AppState) =>
  !mitVeloraSelector.isLoggedIn(state) &&
  Boolean(mitVeloraSelector.tempLoginToken(state)) &&
  purchaseSelectors.profileCreatedDuringPurchase(state);

/** There is an account for what is bought. Nothing is paid before. */
export const hasBuyer = (state: AppState) =>
  (mitVeloraSelector.isLoggedIn(state) && Boolean(mitVeloraSelector.loginToken(state))) ||
  usesTempLogin(state);

/** Calls a controller of the checkout for the buyer, who is a member or has a new account. */
export function* askAsBuyer<Data>(
  path: string,
  data: Parameters,
  options: RequestOptions = {},
): SagaGenerator<Answer<Data | null | undefined>> {
  const tempLogin = yield* appSelect(usesTempLogin);
  return yield* askController<Data>(path, data, { ...options, tempLogin, mayBeEmpty: true });
}

/** The server no longer knows the buyer, and has done nothing. */
export const isWithoutBuyer = (answer: Answer<unknown>) =>
  !answer.ok && (answer.why === 'loggedOut' || answer.why === 'late');

/**
 * The same about a payment that has begun. Its buyer was known then, so it does not wait for another
 * login when the old one has expired.
 */
export function* askAboutPayment<Data>(
  path: string,
  data: Parameters,
  options?: RequestOptions,
): SagaGenerator<Answer<Data | null | undefined>> {
  const ask = () => askAsBuyer<Data>(path, data, { outlivesLogin: true, ...options });
  const answer = yield* ask();
  if (!isWithoutBuyer(answer)) return answer;
  // The logout ends first.
  yield* delay(0);
  return yield* ask();
}
