import { call, type SagaGenerator } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';
import type { ServerRecord } from '@/server/requests/serverRecord';
import { askController } from '@/server/requests/serverRequests';

import { accountController } from './accountController';
import type { ProfileReplyWire } from './profileWire';
import { updateProfile } from './updateProfile';

type Reply = ProfileReplyWire | null | undefined;

/** Shows the account in an answer. */
export function* keepAccount(reply: Reply): SagaGenerator<boolean> {
  if (!reply?.Profile) return false;
  yield* call(updateProfile, reply.Profile);
  return true;
}

/** The member's account, with all cards and tickets. */
export const accountRecord: ServerRecord<Reply> = {
  name: 'profile',
  lastUpdated: persistentStorage.lastUpdatedProfile,
  ask: (options) =>
    askController<ProfileReplyWire>(`${accountController}/GetProfile`, null, {
      ...options,
      silentErrors: true,
    }),
  keep: keepAccount,
};
