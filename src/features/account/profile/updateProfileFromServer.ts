import { handleControllerRequest } from '@/server/requests/serverRequests';

import { accountController } from './accountController';
import { applyProfile } from './applyProfile';
import { assembleProfile } from './assembleProfile';
import type { ProfileReplyWire } from './profileWire';

/** Fetches the profile anew. Nothing is shown when that fails: the caller gets the error. */
export function* updateProfileFromServer(timeout?: number) {
  yield* handleControllerRequest<ProfileReplyWire>(
    `${accountController}/GetProfile`,
    'post',
    null,
    {
      silentErrors: true,
      throws: true,
      timeout,
      success: ({ Profile }) => applyProfile(assembleProfile(Profile)),
    },
  );
}
