import { put } from 'typed-redux-saga';

import { resetFlow, setEmailIsVerified, setInitialEmail } from '@/features/account/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

import { MitVeloraFlowContexts } from './flowContexts';

const { NORMAL } = MitVeloraFlowContexts;

/** The link for a new password is good. */
export function* startResetPasswordFlow() {
  yield* put(resetFlow({ asLogin: true, context: NORMAL }));
  yield* put(appLinkRequest(mitVeloraScenes.getResetPasswordScene()));
}

/** The address of an account that was made on this phone is confirmed. */
export function* startConfirmEmailFlow() {
  yield* put(resetFlow({ asLogin: false, context: NORMAL }));
  yield* put(setEmailIsVerified(true));
}

/** The address of an account is confirmed: whoever has its password can log in. */
export function* startLoginOfNewMember(email: string | null | undefined) {
  yield* put(resetFlow({ asLogin: true, context: NORMAL }));
  yield* put(setEmailIsVerified(true));
  yield* put(setInitialEmail(email ?? null));
  yield* put(appLinkRequest(mitVeloraScenes.getLoginMethodScene()));
}
