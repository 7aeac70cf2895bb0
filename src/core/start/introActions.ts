/** Shows the next question of the intro. `clearIntroOnDone` closes the intro if there is none left. */
export const introNavigateNextRequest = (clearIntroOnDone: boolean) => ({
  type: 'INTRO_NAVIGATE_NEXT_REQUEST' as const,
  clearIntroOnDone,
});

export const appTermsAcceptedRequest = () => ({ type: 'APP_TERMS_ACCEPTED_REQUEST' as const });
