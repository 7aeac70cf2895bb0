import { call } from 'typed-redux-saga';

import { askController } from '@/server/requests/serverRequests';

import { accountController } from './accountController';
import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileReplyWire } from './profileWire';

/** Loads the profile again. If that fails, the old profile stays and no message is shown. */
export function* updateProfileFromServer(timeout?: number) {
  const answer = yield* askController<ProfileReplyWire>(`${accountController}/GetProfile`, null, {
    silentErrors: true,
    timeout,
  });
  if (answer.ok) yield* call(applyProfile, assembleProfile(answer.data.Profile));
}
