import { call, type SagaGenerator } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { noteChange } from '@/server/requests/answerOrder';
import { loadRecord, type LoadOptions } from '@/server/requests/serverRecord';

import { accountRecord } from './accountRecord';
import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileReplyWire } from './profileWire';

/** Leaves the time of the last update: the server may still be adding a purchase. */
function* applyOnly(reply: ProfileReplyWire | null | undefined): SagaGenerator<boolean> {
  if (!reply?.Profile) return false;
  yield* call(applyProfile, assembleProfile(reply.Profile));
  return true;
}

/**
 * Loads the profile. If that fails, the old profile stays, no message is shown, and the app loads the
 * profile the next time that it starts or comes back. Returns whether it worked.
 */
export function* loadProfile(options: LoadOptions = {}): SagaGenerator<boolean> {
  const { ok } = yield* call(loadRecord, { ...accountRecord, keep: applyOnly }, options);
  if (!ok) persistentStorage.lastUpdatedProfile.set(null);
  return ok;
}

/** The same after the server has changed the profile: answers to earlier requests are too old. */
export function* updateProfileFromServer(options?: LoadOptions): SagaGenerator<boolean> {
  noteChange(accountRecord.name);
  return yield* call(loadProfile, options);
}
