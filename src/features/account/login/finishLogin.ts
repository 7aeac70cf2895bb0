import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { LoginFinishedRequest, navigateForwardRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import {
  mitVeloraSelector,
  setLoginData,
  setMustAcceptTerms,
  setTermsData,
  type LoginData,
} from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

import { logIn } from './logIn';
import type { LoginReplyWire } from './loginWire';

/**
 * Handles the answer to a login. The member is logged in, or must first accept new terms. In that
 * case `loginData` is kept to send the login again.
 */
export function* finishLogin(reply: LoginReplyWire | null | undefined, loginData: LoginData) {
  const mustAcceptTerms = Boolean(reply?.MustAcceptTermsAndConditions);
  yield* put(setMustAcceptTerms(mustAcceptTerms));
  if (mustAcceptTerms) {
    yield* put(setLoginData(loginData));
    yield* put(setTermsData(reply?.TermsAndConditions));
    yield* put(appLinkRequest(mitVeloraScenes.getTermsScene(true)));
    return;
  }
  yield* call(logIn, reply?.LoginDetails);
  // Only a purchase needs to be told; other screens react to the login state.
  const { context, emailIsVerified } = yield* appSelect(mitVeloraSelector.flow);
  if (context === MitVeloraFlowContexts.PURCHASE) yield* put(LoginFinishedRequest());
  // The first login after a sign-up.
  else if (emailIsVerified) yield* put(navigateForwardRequest());
}
