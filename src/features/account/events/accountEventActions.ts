/** What others do once somebody is logged in, logged out or has a new account. */
export const postLoginHandling = (profileId: string) => ({
  type: 'POST_LOGIN_HANDLING' as const,
  profileId,
});
export const postLogoutHandling = () => ({ type: 'POST_LOGOUT_HANDLING' as const });
export const postSignupHandling = () => ({ type: 'POST_SIGNUP_HANDLING' as const });
