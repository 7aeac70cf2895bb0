import { call, type SagaGenerator } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { textSelector } from '@/core/language/textSlice';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { changeAccount } from '@/features/member/profile/changeAccount';
import { isWithoutLogin } from '@/server/requests/serverRequests';

import { keepRegisteredPasses, readRegisteredPasses } from './registeredPassStore';

/** `mergePassesWithProfile` asks whether to try again. */
function* explainLater(): SagaGenerator<void> {}

/** Moves cards to the account. Returns a failure that the user must be told. */
function* merge(tokens: string[]) {
  const isSent = ({ token = '' }: { token?: string }) => tokens.includes(token);
  const sent = readRegisteredPasses().filter(isSent);
  const answer = yield* changeAccount(
    '/MitVelora/MitVeloraPassApp/MergePasses',
    { RegisteredDeviceCardTokens: tokens },
    (state) => {
      const passes = mitVeloraSelector.passes(state) ?? [];
      return sent.every((card) => passes.some(({ visualId }) => visualId === card.visualId));
    },
    { explain: explainLater },
  );
  if (!answer.ok) return isWithoutLogin(answer) ? undefined : answer;
  // Keep cards without a token: they were not sent and exist only on this phone.
  yield* call(
    keepRegisteredPasses,
    readRegisteredPasses().filter((card) => !isSent(card)),
  );
  return undefined;
}

/** Ask first, because a login by link may open another person's account. */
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

/** After a login, moves the season cards registered on this phone into the account. */
export function* mergePassesWithProfile({ asksFirst = false } = {}) {
  const getTokens = () => readRegisteredPasses().flatMap(({ token }) => token || []);
  if (!getTokens().length) return;
  if (asksFirst && !(yield* call(askWhetherToMove))) return;
  for (;;) {
    const failure = yield* call(merge, getTokens());
    if (!failure) return;
    const isUnclear = failure.why === 'unclear';
    const triesAgain = yield* call(() =>
      ask({
        title: isUnclear ? 'ChangeUnclearTitle' : 'MergePassesErrorAlertTitle',
        text: isUnclear ? 'MovePassesUnclear' : 'MergePassesErrorAlertText',
        ok: 'MergePassesErrorAlertButtonRetry',
        cancel: 'MergePassesErrorAlertButtonContinue',
      }),
    );
    // The cards stay on the phone until the next login.
    if (!triesAgain) return;
  }
}
