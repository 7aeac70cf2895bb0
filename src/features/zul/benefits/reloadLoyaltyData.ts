import { call } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { resetDataSagas } from '@/server/cache/dataSaga';

/** Loads the member's loyalty data, also if it was loaded a moment ago. */
export function* reloadLoyaltyData() {
  yield* call(persistentStorage.lastUpdatedZulBenefits.delete);
  yield* resetDataSagas(['loyalty']);
}
