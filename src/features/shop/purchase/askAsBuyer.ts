import type { SagaGenerator } from 'typed-redux-saga';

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

/** What is bought ends up in an account. Nothing is paid before. */
export const hasBuyer = (state: AppState) =>
  mitVeloraSelector.isLoggedIn(state) || usesTempLogin(state);

/**
 * Calls a controller for the buyer, who is a member or has a new account. `loggedOut`: there is no
 * buyer (any more), and the server has done nothing. A yes without data is a yes.
 */
export function* askAsBuyer<Data>(
  path: string,
  data: Parameters,
  options: RequestOptions = {},
): SagaGenerator<Answer<Data | null | undefined>> {
  if (!(yield* appSelect(hasBuyer))) return { ok: false, why: 'loggedOut', message: 'No buyer' };
  const tempLogin = yield* appSelect(usesTempLogin);
  return yield* askController<Data>(path, data, { ...options, tempLogin, mayBeEmpty: true });
}
