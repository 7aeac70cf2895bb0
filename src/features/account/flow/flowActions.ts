import type { MitVeloraFlowContext } from '@/features/member/flowContexts';

/** Opens the login; `email` fills in the address if it is already known. */
export const startLoginRequest = (context: MitVeloraFlowContext, email?: string) => ({
  type: 'START_LOGIN_REQUEST' as const,
  context,
  email,
});

/** Opens the sign-up. */
export const startCreateRequest = (context: MitVeloraFlowContext, email?: string) => ({
  type: 'START_CREATE_REQUEST' as const,
  context,
  email,
});

/** What the visitor chose on the current screen; undefined if the screen is simply done. */
type ForwardType = 'email' | 'facebook' | 'apple' | 'forgotPassword';

/**
 * Opens the next screen, which depends on the current one. After a sign-up, the payload says who
 * received the mail.
 */
export const navigateForwardRequest = (
  forwardType?: ForwardType,
  payload?: { firstName?: string; email?: string },
) => ({ type: 'NAVIGATE_FORWARD_REQUEST' as const, forwardType, payload });

/** The visitor has logged in, so whatever asked for the login continues. */
export const LoginFinishedRequest = () => ({ type: 'LOGIN_FINISHED' as const });
