/** Continues after a question of the intro. `clearIntroOnDone` closes the intro after the last one. */
export const introNavigateNextRequest = (clearIntroOnDone: boolean) => ({
  type: 'INTRO_NAVIGATE_NEXT_REQUEST' as const,
  clearIntroOnDone,
});

export const appTermsAcceptedRequest = () => ({ type: 'APP_TERMS_ACCEPTED_REQUEST' as const });
