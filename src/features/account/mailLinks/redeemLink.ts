import { call, delay, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { SECOND } from '@/core/time/durations';
import { mitVeloraSelector, setMailLink } from '@/features/member/mitVeloraSlice';
import { incomingUrls } from '@/platform/incomingUrls';
import { TIMEOUT } from '@/server/requests/deadline';
import type { Parameters } from '@/server/requests/serverApi';
import { askController, explainFailure } from '@/server/requests/serverRequests';

import { finishLink } from './finishLink';

const MAX_ATTEMPTS = 3;

type Redeemed<Data> = {
  /**
   * False if an answer was lost and the next request was refused: the first one may have worked, or
   * the link may be too old.
   */
  isSure: boolean;
  /** Missing if the server had already accepted the token. */
  data?: Data | null;
};

/**
 * Sends the token of a link from a mail. The server accepts each token only once. A request without
 * an answer is repeated, and with `repeatsRefusal` also one that the server refuses.
 */
export function* redeemLink<Data>(
  path: string,
  token: string,
  data: Parameters,
  repeatsRefusal = false,
) {
  let known = yield* appSelect((state) => mitVeloraSelector.mailLink(state, token));
  if (known === 'served') return { isSure: true } satisfies Redeemed<Data>;
  for (let attempt = 1; ; attempt += 1) {
    const answer = yield* askController<Data>(path, data, {
      silentErrors: true,
      outlivesLogin: true,
      mayBeEmpty: true,
    });
    if (answer.ok) {
      yield* call(finishLink, token);
      return { isSure: true, data: answer.data } satisfies Redeemed<Data>;
    }
    if (answer.why === 'refused' && known === 'unanswered') {
      incomingUrls.forgetLaunchUrl();
      return { isSure: false } satisfies Redeemed<Data>;
    }
    if (answer.why === 'unknown') {
      known = 'unanswered';
      yield* put(setMailLink({ token, state: known }));
    }
    const isRefused = answer.why === 'refused';
    const isFinal = answer.message === TIMEOUT || (isRefused && !repeatsRefusal);
    if (isFinal || attempt === MAX_ATTEMPTS) {
      if (isRefused) incomingUrls.forgetLaunchUrl();
      const why = answer.why === 'unknown' ? 'unclear' : answer.why;
      yield* explainFailure({ ...answer, why }, 'MailLinkUnclear');
      return undefined;
    }
    yield* delay(3 * SECOND);
  }
}
