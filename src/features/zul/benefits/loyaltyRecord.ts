import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { toNumber } from '@/server/records/readers';
import type { ServerRecord } from '@/server/requests/serverRecord';
import { askController } from '@/server/requests/serverRequests';

import { assembleZulData } from './assembleBenefits';
import type { LoyaltyDataWire } from './loyaltyWire';
import { setupZulData } from './zulSlice';

const { zulData, lastUpdatedZulBenefits, campaignOverlayShown } = persistentStorage;

/** Stores the loyalty data in an answer. Returns false if the answer has none. */
export function storeLoyaltyData(answer: LoyaltyDataWire | null): boolean {
  if (!answer || toNumber(answer.Slots) === undefined) return false;
  const known = new Set(zulData.get()?.campaignBenefits?.map(({ id }) => id));
  const data = assembleZulData(answer);
  zulData.set(data);
  // Announce the campaign again if it has benefits that the member has not seen.
  const isNew = data.campaignBenefits.some(({ id }) => !known.has(id));
  if (isNew) campaignOverlayShown.set(false);
  return true;
}

export function* showLoyaltyData() {
  yield* put(setupZulData(zulData.get() ?? {}));
}

/** The member's data in the loyalty programme, with all benefits. */
export const loyaltyRecord: ServerRecord<LoyaltyDataWire> = {
  name: 'zulBenefits',
  lastUpdated: lastUpdatedZulBenefits,
  ask: (options) =>
    askController<LoyaltyDataWire>(
      '/AppShop/AppZulBenefit/GetLoyaltyData',
      {},
      { ...options, silentErrors: true },
    ),
  *keep(reply) {
    if (!storeLoyaltyData(reply)) return false;
    lastUpdatedZulBenefits.set(Date.now());
    yield* showLoyaltyData();
    return true;
  },
};
