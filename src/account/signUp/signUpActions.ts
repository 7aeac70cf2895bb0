import type { FlowMethod } from '../flow/flowMethods';

/** The terms that stand beside the box of the sign-up. */
export const createGetTermsAndConditions = () => ({
  type: 'CREATE_LOGIN_GET_TERMS_AND_CONDITIONS' as const,
});

/** The visitor has ticked the terms and chosen how to sign up. */
export const startCreateAccountWithMethodRequest = (method: FlowMethod) => ({
  type: 'START_CREATE_ACCOUNT_WITH_METHOD_REQUEST' as const,
  method,
});

/** The terms shown with the sign-up are accepted; the chosen way to sign up goes on. */
export const createTermsAcceptedRequest = () => ({
  type: 'CREATE_TERMS_ACCEPTED_REQUEST' as const,
});

export type NewAccount = { FirstName: string; LastName: string; Email: string; Password: string };

export const createEmailRequest = (values: NewAccount) => ({
  type: 'CREATE_EMAIL_REQUEST' as const,
  values,
});

/** The visitor says that the link of the welcome mail has been followed. */
export const checkForEmailConfirmedRequest = () => ({
  type: 'CHECK_FOR_EMAIL_CONFIRMED_REQUEST' as const,
});
