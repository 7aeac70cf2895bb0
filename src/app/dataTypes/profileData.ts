import { call } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import type { TimePeriod } from '@/core/time/dates';
import type { ProfileWire } from '@/features/member/profile/profileWire';
import { updateProfile } from '@/features/member/profile/updateProfile';
import { plainRules } from '@/server/cache/dataType';

/** The logged-in user. `updateProfile` stores the profile and puts it into the store. */
export const profileData = {
  ...plainRules,
  lastUpdated: persistentStorage.lastUpdatedProfile,
  // The gate may have scanned a ticket while the phone was in the visitor's pocket.
  timeToLoadInBackground: (): TimePeriod => ({ type: 'minute', quantity: 15 }),
  loggedInOnly: true,
  // Another phone with the same account may have bought tickets.
  loadOnStartup: true,
  *receive(answer: { Profile?: ProfileWire } | null) {
    yield* call(updateProfile, answer?.Profile);
    return Date.now();
  },
  *setup() {},
};
