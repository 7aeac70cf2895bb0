import { call } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { askController, type RequestOptions } from '@/server/requests/serverRequests';

import { accountController } from './accountController';
import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileReplyWire } from './profileWire';

/**
 * Loads the profile again after the server has changed it. If that fails, the old profile stays, no
 * message is shown, and the app loads the profile the next time that it starts or comes back.
 */
export function* updateProfileFromServer(options: Pick<RequestOptions, 'timeout' | 'retry'> = {}) {
  const answer = yield* askController<ProfileReplyWire>(`${accountController}/GetProfile`, null, {
    ...options,
    silentErrors: true,
  });
  if (answer.ok) yield* call(applyProfile, assembleProfile(answer.data.Profile));
  else persistentStorage.lastUpdatedProfile.set(null);
}
