import { call } from 'typed-redux-saga';

import { showErrorRawText } from '@/core/alerts/alerts';
import { getErrorModalToShowFromErrorCode } from '@/core/alerts/errorModals';
import { textSelector } from '@/core/language/textSlice';
import { appSelect } from '@/core/store/select';
import { membershipBasketSelectors } from '@/features/membership/basket/membershipBasketSlice';
import { alertServerError } from '@/server/requests/requestFailures';
import type { Parameters } from '@/server/requests/serverApi';
import { handleControllerRequest } from '@/server/requests/serverRequests';

/** Whether the server has done it, has said no, or cannot be reached. */
type Outcome = 'done' | 'refused' | 'unanswered';

type Question<Reply> = {
  data?: Parameters;
  /** Nobody is told a second time that there is no connection. */
  isRepeated?: boolean;
  success: (reply: Reply) => Generator;
};

/**
 * Asks the server about the season cards' basket. An answer is nobody's any more once the basket has
 * been given up or has become another one.
 */
export function* askMembershipBasket<Reply>(
  name: string,
  { data = {}, isRepeated = false, success }: Question<Reply>,
) {
  const basketId = yield* appSelect(membershipBasketSelectors.basketId);
  let outcome: Outcome = 'unanswered';
  yield* handleControllerRequest<Reply>(`/appshop/appshopmembershipbasket/${name}`, 'post', data, {
    queryBasketId: basketId ?? undefined,
    silentErrors: true,
    *success(reply) {
      if ((yield* appSelect(membershipBasketSelectors.basketId)) === basketId) {
        yield* call(success, reply);
      }
      outcome = 'done';
    },
    *failure(message: string, errorCode?: number) {
      if (errorCode !== undefined) {
        outcome = 'refused';
        const getText = yield* appSelect(textSelector.getText);
        const kind = getErrorModalToShowFromErrorCode(errorCode);
        showErrorRawText(getText, message, undefined, kind);
      } else if (!isRepeated) yield* call(alertServerError, message);
    },
  });
  return outcome as Outcome;
}

/** So long after a failed question the next one follows, in milliseconds. */
export const pauseAfter = (failures: number) => Math.min(failures * 3000, 15_000);
