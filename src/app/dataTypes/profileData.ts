import { call } from 'typed-redux-saga';

import type { ProfileWire } from '../../account/profile/profileWire';
import { updateProfile } from '../../account/profile/updateProfile';
import { persistentStorage } from '../../core/storage/persistentStorage';
import { plainRules } from '../cache/dataType';

/** The logged-in user; `updateProfile` keeps and shows the record. */
export const profileData = {
  ...plainRules,
  lastUpdated: persistentStorage.lastUpdatedProfile,
  loggedInOnly: true,
  *receive(answer: { Profile?: ProfileWire } | null) {
    yield* call(updateProfile, answer?.Profile);
    return Date.now();
  },
  *setup() {},
};
