import type { DateObjectWithoutTime } from '@/core/time/calendarDays';

/** What a member can change of a contact, by the names of the form's fields. */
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

/** What a form about a contact asks for. */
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

/** Changes the own details; with `isEditContact` those of another contact of the account. */
export const editProfileNameRequest = editRequest('EDIT_PROFILE_NAME_REQUEST');
export const editProfilePhoneRequest = editRequest('EDIT_PROFILE_PHONE_REQUEST');
export const editProfileBirthdayRequest = editRequest('EDIT_PROFILE_BIRTHDAY_REQUEST');
export const editProfileAddressRequest = editRequest('EDIT_PROFILE_ADDRESS_REQUEST');

/** Completes the details of a new member, and ends at the account. */
export const updateProfileCreate = (values: ContactValues): EditRequest => ({
  type: 'UPDATE_PROFILE_BULK',
  values,
});

/** Asks for a new address; it counts once the link in the mail to it is followed. */
export const editProfileEmailRequest = (values: { Email: string }, isEditContact = false) => ({
  type: 'EDIT_PROFILE_EMAIL_REQUEST' as const,
  values,
  isEditContact,
});

/** `Password` is the one until now: empty for who has had none. */
export const editProfilePasswordRequest = (values: { Password: string; NewPassword: string }) => ({
  type: 'EDIT_PROFILE_PASSWORD_REQUEST' as const,
  values,
});

/** Adds an `InterestType` to the member's interests, or takes it away. */
export const updateInterestRequest = (id: number, selected: boolean) => ({
  type: 'UPDATE_INTEREST_REQUEST' as const,
  id,
  selected,
});
