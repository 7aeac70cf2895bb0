import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { assembleZulData } from '@/features/zul/benefits/assembleBenefits';
import type { LoyaltyDataWire } from '@/features/zul/benefits/loyaltyWire';
import { setupZulData } from '@/features/zul/benefits/zulSlice';
import { plainRules } from '@/server/cache/dataType';
import { toNumber } from '@/server/records/readers';

const { zulData, lastUpdatedZulBenefits, campaignOverlayShown, loginToken } = persistentStorage;

function receive(answer: LoyaltyDataWire | null) {
  if (answer && toNumber(answer.Slots) !== undefined) {
    const known = new Set(zulData.get()?.campaignBenefits?.map(({ id }) => id));
    const data = assembleZulData(answer);
    zulData.set(data);
    // A campaign that the member has not seen may announce itself again.
    const isNew = data.campaignBenefits.some(({ id }) => !known.has(id));
    if (isNew) campaignOverlayShown.set(false);
  }
  return Date.now();
}

function* setup() {
  // The app may have been closed in the middle of a logout: codes that are left are nobody's.
  if (!loginToken.get() && zulData.get()) zulData.delete();
  yield* put(setupZulData(zulData.get() ?? {}));
}

/** What the loyalty programme knows of the member. */
export const loyaltyData = {
  ...plainRules,
  lastUpdated: lastUpdatedZulBenefits,
  loggedInOnly: true,
  hasZulOnly: true,
  loadOnStartup: true,
  receive,
  setup,
};
