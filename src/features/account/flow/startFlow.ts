import { put } from 'typed-redux-saga';

import { resetFlow, setEmailIsVerified } from '@/features/account/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

import { MitVeloraFlowContexts } from './flowContexts';

const { NORMAL } = MitVeloraFlowContexts;

/** The link for a new password is good. */
export function* startResetPasswordFlow() {
  yield* put(resetFlow({ asLogin: true, context: NORMAL }));
  yield* put(appLinkRequest(mitVeloraScenes.getResetPasswordScene()));
}

/** The link that confirms a new account is good, whether or not the account was made on this phone. */
export function* startConfirmEmailFlow() {
  yield* put(resetFlow({ asLogin: false, context: NORMAL }));
  yield* put(setEmailIsVerified(true));
}
