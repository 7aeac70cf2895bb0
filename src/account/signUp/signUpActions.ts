/** The terms shown with the sign-up are accepted; the chosen way to sign up goes on. */
export const createTermsAcceptedRequest = () => ({
  type: 'CREATE_TERMS_ACCEPTED_REQUEST' as const,
});
