import { put } from 'typed-redux-saga';

import { setMailLink } from '@/features/member/mitVeloraSlice';
import { incomingUrls } from '@/platform/incomingUrls';

/** The link has done its work: neither a second tap nor a reload of the page repeats it. */
export function* finishLink(token: string) {
  yield* put(setMailLink({ token, state: 'served' }));
  incomingUrls.forgetLaunchUrl();
}
