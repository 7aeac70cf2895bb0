import type { FlowMethod } from '@/features/account/flow/flowMethods';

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

/** Whether the park may write to a new member. */
export const chooseEmailPermissionRequest = (didAccept: boolean) => ({
  type: 'CHOOSE_EMAIL_PERMISSION_REQUEST' as const,
  didAccept,
});

/** Which of the names on the cards is the new member's; "-1" is none of them. */
export const choosePrimaryContactRequest = (contactId: string) => ({
  type: 'CHOOSE_PRIMARY_CONTACT_REQUEST' as const,
  contactId,
});

/** Which of the cards is the new member's own. The type is spelt as it always was. */
export const choosePrimaryPassRequest = (visualId: string) => ({
  type: 'CHOOSE_PRIMART_PASS_REQUEST' as const,
  visualId,
});
