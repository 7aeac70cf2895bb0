import type { DateObjectWithoutTime } from '@/core/time/calendarDays';

/** The contact details that can be edited, named like the fields of the server's form. */
export type ContactValues = {
  FirstName?: string;
  LastName?: string;
  Phone?: string;
  Birthday?: DateObjectWithoutTime;
  Address?: string;
  Address2?: string;
  ZipCode?: string;
  City?: string;
  Country?: string;
};

/** A request to change details of a contact. */
export type EditRequest = {
  type:
    | `EDIT_PROFILE_${'NAME' | 'PHONE' | 'BIRTHDAY' | 'ADDRESS' | 'PERMISSION'}_REQUEST`
    | 'UPDATE_PROFILE_BULK';
  values: ContactValues;
  isEditContact?: boolean;
  contactId?: string;
};

const editRequest =
  (type: EditRequest['type']) =>
  (values: ContactValues, isEditContact = false, contactId?: string): EditRequest => ({
    type,
    values,
    isEditContact,
    contactId,
  });

/**
 * Changes the member's own details, or those of another contact of the account with
 * `isEditContact`.
 */
export const editProfileNameRequest = editRequest('EDIT_PROFILE_NAME_REQUEST');
export const editProfilePhoneRequest = editRequest('EDIT_PROFILE_PHONE_REQUEST');
export const editProfileBirthdayRequest = editRequest('EDIT_PROFILE_BIRTHDAY_REQUEST');
export const editProfileAddressRequest = editRequest('EDIT_PROFILE_ADDRESS_REQUEST');

/** Saves the missing details of a new member, then shows the account. */
export const updateProfileCreate = (values: ContactValues): EditRequest => ({
  type: 'UPDATE_PROFILE_BULK',
  values,
});

/**
 * Requests a new e-mail address. It becomes valid when the member opens the link in the mail sent
 * to it.
 */
export const editProfileEmailRequest = (values: { Email: string }, isEditContact = false) => ({
  type: 'EDIT_PROFILE_EMAIL_REQUEST' as const,
  values,
  isEditContact,
});

/** `Password` is the current one; empty if the member has none. */
export const editProfilePasswordRequest = (values: { Password: string; NewPassword: string }) => ({
  type: 'EDIT_PROFILE_PASSWORD_REQUEST' as const,
  values,
});
