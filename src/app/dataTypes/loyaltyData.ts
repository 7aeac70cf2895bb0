import { persistentStorage } from '@/core/storage/persistentStorage';
import type { TimePeriod } from '@/core/time/dates';
import { showLoyaltyData, storeLoyaltyData } from '@/features/zul/benefits/loyaltyRecord';
import type { LoyaltyDataWire } from '@/features/zul/benefits/loyaltyWire';
import { plainRules } from '@/server/cache/dataType';

const { zulData, lastUpdatedZulBenefits, loginToken } = persistentStorage;

function receive(answer: LoyaltyDataWire | null) {
  storeLoyaltyData(answer);
  return Date.now();
}

function* setup() {
  // If the app was closed during a logout, codes of the previous member may still be stored.
  if (!loginToken.get() && !loginToken.isUnread() && zulData.get()) zulData.delete();
  yield* showLoyaltyData();
}

/** The member's data in the loyalty programme. */
export const loyaltyData = {
  ...plainRules,
  lastUpdated: lastUpdatedZulBenefits,
  // A benefit may be there again, or be used on another phone.
  timeToLoadInBackground: (): TimePeriod => ({ type: 'minute', quantity: 15 }),
  loggedInOnly: true,
  hasZulOnly: true,
  loadOnStartup: true,
  receive,
  setup,
};
