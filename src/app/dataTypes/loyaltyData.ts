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
    // Announce the campaign again if it has benefits that the member has not seen.
    const isNew = data.campaignBenefits.some(({ id }) => !known.has(id));
    if (isNew) campaignOverlayShown.set(false);
  }
  return Date.now();
}

function* setup() {
  // If the app was closed during a logout, codes of the previous member may still be stored.
  if (!loginToken.get() && !loginToken.isUnread() && zulData.get()) zulData.delete();
  yield* put(setupZulData(zulData.get() ?? {}));
}

/** The member's data in the loyalty programme. */
export const loyaltyData = {
  ...plainRules,
  lastUpdated: lastUpdatedZulBenefits,
  loggedInOnly: true,
  hasZulOnly: true,
  loadOnStartup: true,
  receive,
  setup,
};
