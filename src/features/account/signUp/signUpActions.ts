import type { FlowMethod } from '@/features/account/flow/flowMethods';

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

/** Whether the park may send messages to the new member. */
export const chooseEmailPermissionRequest = (didAccept: boolean) => ({
  type: 'CHOOSE_EMAIL_PERMISSION_REQUEST' as const,
  didAccept,
});

/** Selects which contact is the new member; "-1" means none of them. */
export const choosePrimaryContactRequest = (contactId: string) => ({
  type: 'CHOOSE_PRIMARY_CONTACT_REQUEST' as const,
  contactId,
});

/**
 * Selects which card belongs to the new member. The action type contains a spelling mistake that
 * must stay.
 */
export const choosePrimaryPassRequest = (visualId: string) => ({
  type: 'CHOOSE_PRIMART_PASS_REQUEST' as const,
  visualId,
});
