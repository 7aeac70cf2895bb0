import { call } from 'typed-redux-saga';

import { continueOnError } from '@/core/sagas/continueOnError';
import { SECOND } from '@/core/time/durations';

import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileReplyWire } from './profileWire';
import { updateProfileFromServer } from './updateProfileFromServer';

/**
 * Shows the account after the server has changed it. Not every answer contains the new account, so
 * the app may have to ask for it, which takes 10 seconds at most.
 */
export function* applyChange(reply: ProfileReplyWire | null | undefined) {
  if (reply?.Profile) yield* call(applyProfile, assembleProfile(reply.Profile));
  else yield* call(continueOnError, updateProfileFromServer, { timeout: 10 * SECOND });
}
