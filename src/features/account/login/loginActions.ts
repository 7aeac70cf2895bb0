import type { FLOW_METHOD } from '@/features/account/flow/flowMethods';

/** Logs in with a service that shows a dialog of its own. */
export const startLoginWithMethodRequest = (
  method: (typeof FLOW_METHOD)['FACEBOOK' | 'APPLE'],
) => ({ type: 'START_LOGIN_WITH_METHOD_REQUEST' as const, method });

export const loginEmailRequest = (values: { Email: string; Password: string }) => ({
  type: 'LOGIN_EMAIL_REQUEST' as const,
  values,
});

/** The terms that stood between the member and the login are accepted: the login is sent again. */
export const loginTermsAcceptedRequest = () => ({ type: 'LOGIN_TERMS_ACCEPTED_REQUEST' as const });

export const forgotPasswordRequest = (values: { Email: string }) => ({
  type: 'FORGOT_PASSWORD_REQUEST' as const,
  values,
});

/** The new password, for the account whose link is being followed. */
export const resetPasswordRequest = (values: { Password: string }) => ({
  type: 'RESET_PASSWORD_REQUEST' as const,
  values,
});

export const logOutRequest = () => ({ type: 'LOG_OUT_REQUEST' as const });

/** The park's server no longer accepts the login: it ends without a word. */
export const logOutOnTokenExpiredRequest = () => ({
  type: 'LOG_OUT_TOKEN_EXPIRED_REQUEST' as const,
});
