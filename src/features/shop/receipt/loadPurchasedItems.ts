import { call, delay } from 'typed-redux-saga';

import { continueOnError } from '@/core/sagas/continueOnError';
import { appSelect } from '@/core/store/select';
import { updateProfileFromServer } from '@/features/account/profile/updateProfileFromServer';
import { usesTempLogin } from '@/features/shop/purchase/askAsBuyer';
import { CHECKOUT_TIMEOUT_MS } from '@/features/shop/purchase/checkoutTimeout';

/** How often the account is requested again, every three seconds. */
const RETRIES = 2;

/** Loads the account after `serverDelay` ms, which the server needs to add what was bought. */
export function* loadPurchasedItems(serverDelay = 500) {
  yield* delay(serverDelay);
  if (yield* appSelect(usesTempLogin)) return;
  const options = { timeout: CHECKOUT_TIMEOUT_MS, retry: RETRIES };
  yield* call(continueOnError, updateProfileFromServer, options);
}
