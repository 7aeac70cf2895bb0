import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { clearMemberEntries } from '@/core/storage/startData';
import { setIsLoggedIn, setLoginToken, setProfile } from '@/features/account/mitVeloraSlice';

/** Whoever was logged in when the app closed still is, with or without a connection. */
export function* tryToLogInFromPersistedState() {
  const profile = persistentStorage.profile.get();
  const token = persistentStorage.loginToken.get();
  if (!profile || !token) {
    // The app was closed in the middle of a logout.
    if (profile || token) clearMemberEntries();
    return;
  }
  yield* put(setProfile(profile));
  yield* put(setLoginToken(token));
  yield* put(setIsLoggedIn(true));
}
