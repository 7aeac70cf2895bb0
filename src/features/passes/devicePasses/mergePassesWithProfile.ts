import { call } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import type { ProfileReplyWire } from '@/features/account/profile/profileWire';
import { updateProfile } from '@/features/account/profile/updateProfile';
import { handleControllerRequest } from '@/server/requests/serverRequests';

import { keepRegisteredPasses, readRegisteredPasses } from './registeredPassStore';

/** Moves cards to the account; true when the visitor has to hear that it failed. */
function* merge(tokens: string[]) {
  let hasFailed = false;
  yield* handleControllerRequest<ProfileReplyWire>(
    '/MitVelora/MitVeloraPassApp/MergePasses',
    'post',
    { RegisteredDeviceCardTokens: tokens },
    {
      silentErrors: true,
      *success({ Profile }) {
        // A card that could not be sent is nowhere but here.
        const others = readRegisteredPasses().filter(({ token = '' }) => !tokens.includes(token));
        yield* call(keepRegisteredPasses, others);
        yield* call(updateProfile, Profile);
      },
      failure: () => void (hasFailed = true),
    },
  );
  return hasFailed;
}

/** Whether the visitor wants to try again; else the cards wait on the phone for the next login. */
function* askForAnotherTry() {
  return yield* call(() =>
    ask({
      title: 'MergePassesErrorAlertTitle',
      text: 'MergePassesErrorAlertText',
      ok: 'MergePassesErrorAlertButtonRetry',
      cancel: 'MergePassesErrorAlertButtonContinue',
    }),
  );
}

/** Moves the season cards that this phone knows into the account that has just logged in. */
export function* mergePassesWithProfile() {
  for (;;) {
    const tokens = readRegisteredPasses().flatMap(({ token }) => token || []);
    if (!tokens.length) return;
    if (!(yield* call(merge, tokens))) return;
    if (yield* call(askForAnotherTry)) continue;
    console.log('User accepted passes not getting merged');
    return;
  }
}
