import type { MitVeloraFlowContext } from './flowContexts';

/** Opens the login; `email` is what its starter knows of the visitor already. */
export const startLoginRequest = (context: MitVeloraFlowContext, email?: string) => ({
  type: 'START_LOGIN_REQUEST' as const,
  context,
  email,
});

/** Opens the making of an account. */
export const startCreateRequest = (context: MitVeloraFlowContext, email?: string) => ({
  type: 'START_CREATE_REQUEST' as const,
  context,
  email,
});

/** A way onward that was chosen; without one the step on screen is done. */
type ForwardType = 'email' | 'facebook' | 'apple' | 'forgotPassword';

/** The next screen depends on the one on top. A new account hands on whom its mail went to. */
export const navigateForwardRequest = (
  forwardType?: ForwardType,
  payload?: { firstName?: string; email?: string },
) => ({ type: 'NAVIGATE_FORWARD_REQUEST' as const, forwardType, payload });

/** The visitor is logged in: whatever started the login goes on, once. */
export const LoginFinishedRequest = () => ({ type: 'LOGIN_FINISHED' as const });
