import { put } from 'typed-redux-saga';

import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { resetFlow, setEmailIsVerified, setInitialEmail } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

const { NORMAL } = MitVeloraFlowContexts;

/** Starts setting a new password, after the server has accepted the link. */
export function* startResetPasswordFlow() {
  yield* put(resetFlow({ asLogin: true, context: NORMAL }));
  yield* put(appLinkRequest(mitVeloraScenes.getResetPasswordScene()));
}

/** Continues the sign-up when the address of an account created on this phone is confirmed. */
export function* startConfirmEmailFlow() {
  yield* put(resetFlow({ asLogin: false, context: NORMAL }));
  yield* put(setEmailIsVerified(true));
}

/** Opens the login after an address was confirmed for an account created on another phone. */
export function* startLoginOfNewMember(email: string | null | undefined) {
  yield* put(resetFlow({ asLogin: true, context: NORMAL }));
  yield* put(setEmailIsVerified(true));
  yield* put(setInitialEmail(email ?? null));
  yield* put(appLinkRequest(mitVeloraScenes.getLoginMethodScene()));
}
