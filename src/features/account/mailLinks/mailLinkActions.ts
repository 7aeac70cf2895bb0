/** Started by links in the park's mails. Each link contains a token. */
export const confirmEmailRequest = (token?: string) => ({
  type: 'CONFIRM_EMAIL_REQUEST' as const,
  token,
});
export const startResetPasswordRequest = (token?: string) => ({
  type: 'START_RESET_PASSWORD_REQUEST' as const,
  token,
});
export const confirmChangeEmailRequest = (token?: string) => ({
  type: 'CONFIRM_CHANGE_EMAIL_REQUEST' as const,
  token,
});
