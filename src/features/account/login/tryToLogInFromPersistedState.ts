import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { clearMemberEntries } from '@/core/storage/startData';
import { setIsLoggedIn, setLoginToken, setProfile } from '@/features/member/mitVeloraSlice';

/** Restores the login of the last run, also without a connection. */
export function* tryToLogInFromPersistedState() {
  const { profile: storedProfile, loginToken } = persistentStorage;
  // The member is logged in, but the phone does not give the token now.
  if (loginToken.isUnread()) return;
  const profile = storedProfile.get();
  const token = loginToken.get();
  if (!profile || !token) {
    // The app was closed during a logout, so the remaining data is deleted.
    if (profile || token) clearMemberEntries();
    return;
  }
  yield* put(setProfile(profile));
  yield* put(setLoginToken(token));
  yield* put(setIsLoggedIn(true));
}
