import { call } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import type { ProfileReplyWire } from '@/features/account/profile/profileWire';
import { updateProfile } from '@/features/account/profile/updateProfile';
import { askController } from '@/server/requests/serverRequests';

import { keepRegisteredPasses, readRegisteredPasses } from './registeredPassStore';

/** Moves cards to the account; true when the visitor has to hear that it failed. */
function* merge(tokens: string[]) {
  const answer = yield* askController<ProfileReplyWire>(
    '/MitVelora/MitVeloraPassApp/MergePasses',
    { RegisteredDeviceCardTokens: tokens },
    { silentErrors: true },
  );
  if (!answer.ok) return answer.why === 'refused' || answer.why === 'unknown';
  // A card that could not be sent is nowhere but here.
  const others = readRegisteredPasses().filter(({ token = '' }) => !tokens.includes(token));
  yield* call(keepRegisteredPasses, others);
  yield* call(updateProfile, answer.data.Profile);
  return false;
}

/** After a login by a link the account may be somebody else's. */
function* askWhetherToMove() {
  const getText = yield* appSelect(textSelector.getText);
  const email = (yield* appSelect(mitVeloraSelector.primaryEmail)) ?? '';
  const raw = getText('MovePassesText').replace('{placeholder.email}', () => email);
  return yield* call(() =>
    ask({
      title: 'MovePassesTitle',
      text: { raw },
      ok: 'MovePassesButtonMove',
      cancel: 'MovePassesButtonKeep',
    }),
  );
}

/** Moves the season cards that this phone knows into the account that has just logged in. */
export function* mergePassesWithProfile({ asksFirst = false } = {}) {
  const getTokens = () => readRegisteredPasses().flatMap(({ token }) => token || []);
  if (!getTokens().length) return;
  if (asksFirst && !(yield* call(askWhetherToMove))) return;
  while (yield* call(merge, getTokens())) {
    const triesAgain = yield* call(() =>
      ask({
        title: 'MergePassesErrorAlertTitle',
        text: 'MergePassesErrorAlertText',
        ok: 'MergePassesErrorAlertButtonRetry',
        cancel: 'MergePassesErrorAlertButtonContinue',
      }),
    );
    // Else the cards wait on the phone for the next login.
    if (!triesAgain) return;
  }
}
