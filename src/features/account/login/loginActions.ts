import type { FLOW_METHOD } from '@/features/member/flowMethods';

/** Logs in with Facebook or Apple, which show their own dialog. */
export const startLoginWithMethodRequest = (
  method: (typeof FLOW_METHOD)['FACEBOOK' | 'APPLE'],
) => ({ type: 'START_LOGIN_WITH_METHOD_REQUEST' as const, method });

export const loginEmailRequest = (values: { Email: string; Password: string }) => ({
  type: 'LOGIN_EMAIL_REQUEST' as const,
  values,
});

/** Sends the login again after the member has accepted the new terms. */
export const loginTermsAcceptedRequest = () => ({ type: 'LOGIN_TERMS_ACCEPTED_REQUEST' as const });

export const forgotPasswordRequest = (values: { Email: string }) => ({
  type: 'FORGOT_PASSWORD_REQUEST' as const,
  values,
});

/** Sets a new password for the account whose link was opened. */
export const resetPasswordRequest = (values: { Password: string }) => ({
  type: 'RESET_PASSWORD_REQUEST' as const,
  values,
});

export const logOutRequest = () => ({ type: 'LOG_OUT_REQUEST' as const });

/** Logs out without a message, because the server no longer accepts the login. */
export const logOutOnTokenExpiredRequest = () => ({
  type: 'LOG_OUT_TOKEN_EXPIRED_REQUEST' as const,
});
