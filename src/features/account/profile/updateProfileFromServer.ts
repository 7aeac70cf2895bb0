import { call } from 'typed-redux-saga';

import { askController } from '@/server/requests/serverRequests';

import { accountController } from './accountController';
import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileReplyWire } from './profileWire';

/** Fetches the profile again. A failure is not shown: the old profile stays. */
export function* updateProfileFromServer(timeout?: number) {
  const answer = yield* askController<ProfileReplyWire>(`${accountController}/GetProfile`, null, {
    silentErrors: true,
    timeout,
  });
  if (answer.ok) yield* call(applyProfile, assembleProfile(answer.data.Profile));
}
