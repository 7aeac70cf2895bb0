import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import { LoginFinishedRequest, navigateForwardRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import {
  mitVeloraSelector,
  setLoginData,
  setMustAcceptTerms,
  setTermsData,
  type LoginData,
} from '@/features/account/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

import { logIn } from './logIn';
import type { LoginReplyWire } from './loginWire';

/**
 * Takes in the answer to a login: logged in, or new terms to accept first. Then `loginData` is kept,
 * so that the login can be sent again.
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
  // Whatever else started a login sees by itself that it has ended.
  const { context, emailIsVerified } = yield* appSelect(mitVeloraSelector.flow);
  if (context === MitVeloraFlowContexts.PURCHASE) yield* put(LoginFinishedRequest());
  // The first login of a new account.
  else if (emailIsVerified) yield* put(navigateForwardRequest());
}
