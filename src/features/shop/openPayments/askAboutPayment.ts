import { delay, type SagaGenerator } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { askAsBuyer } from '@/features/shop/purchase/askAsBuyer';
import type { Parameters } from '@/server/requests/serverApi';
import { isWithoutLogin, type Answer, type RequestOptions } from '@/server/requests/serverRequests';

import { isOfOtherMember, type OpenPayment } from './openPayment';

/**
 * Sends a request about a payment that has started. It names the basket of that payment, and shows
 * no alert. If the login has expired since then, or another member has logged in, the request is
 * sent without a login.
 */
export function* askAboutPayment<Data>(
  payment: OpenPayment,
  path: string,
  data: Parameters,
  options?: RequestOptions,
): SagaGenerator<Answer<Data | null | undefined>> {
  const isForeign = yield* appSelect(isOfOtherMember(payment));
  const ask = () =>
    askAsBuyer<Data>(path, data, {
      queryBasketId: payment.basketId ?? undefined,
      outlivesLogin: true,
      silentErrors: true,
      withoutLogin: isForeign,
      ...options,
    });
  const answer = yield* ask();
  if (!isWithoutLogin(answer)) return answer;
  // Waits until the logout has finished.
  yield* delay(0);
  return yield* ask();
}
