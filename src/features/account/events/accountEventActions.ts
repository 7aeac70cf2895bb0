/** What others do once somebody is logged in or has a new account. */
export const postLoginHandling = (profileId: string) => ({
  type: 'POST_LOGIN_HANDLING' as const,
  profileId,
});
export const postSignupHandling = () => ({ type: 'POST_SIGNUP_HANDLING' as const });
