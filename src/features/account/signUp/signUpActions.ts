import type { FlowMethod } from '@/features/member/flowMethods';

/** Loads the terms that are linked next to the sign-up's checkbox. */
export const createGetTermsAndConditions = () => ({
  type: 'CREATE_LOGIN_GET_TERMS_AND_CONDITIONS' as const,
});

/** The visitor has accepted the terms and chosen how to sign up. */
export const startCreateAccountWithMethodRequest = (method: FlowMethod) => ({
  type: 'START_CREATE_ACCOUNT_WITH_METHOD_REQUEST' as const,
  method,
});

/** The visitor has accepted the terms, so the chosen sign-up method continues. */
export const createTermsAcceptedRequest = () => ({
  type: 'CREATE_TERMS_ACCEPTED_REQUEST' as const,
});

export type NewAccount = { FirstName: string; LastName: string; Email: string; Password: string };

export const createEmailRequest = (values: NewAccount) => ({
  type: 'CREATE_EMAIL_REQUEST' as const,
  values,
});

/** The new member says that the link in the welcome mail was opened. */
export const checkForEmailConfirmedRequest = () => ({
  type: 'CHECK_FOR_EMAIL_CONFIRMED_REQUEST' as const,
});
