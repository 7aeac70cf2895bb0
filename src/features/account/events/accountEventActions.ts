/** Tell other features that a member has logged in or has created an account. */
export const postLoginHandling = (profileId: string) => ({
  type: 'POST_LOGIN_HANDLING' as const,
  profileId,
});
export const postSignupHandling = () => ({ type: 'POST_SIGNUP_HANDLING' as const });
