import { ensureIsDateObjectWithoutTime } from '@/core/time/calendarDays';

import type { Profile } from './assembleProfile';

const fullName = (...names: (string | undefined)[]) => names.filter(Boolean).join(' ');

/**
 * Adds fields that are derived from the rest of the profile. Returns a copy, because the given
 * object is the one stored on the phone.
 */
export function prepareProfileForReducer(profile: Profile): Profile {
  const contacts = profile.contacts.map((contact) => ({
    ...contact,
    birthday: ensureIsDateObjectWithoutTime(contact.birthday),
  }));
  const primaryContact = contacts.find(({ id }) => id === profile.primaryContactId) ?? null;
  const passes = profile.passes.map((pass) => {
    const holder = contacts.find(({ id }) => id === pass.contactId);
    const { firstName, lastName, email } = holder ?? pass;
    return {
      ...pass,
      name: fullName(firstName, lastName),
      email: email ?? '',
      isMyPass: Boolean(primaryContact && primaryContact.id === pass.contactId),
    };
  });
  return { ...profile, contacts, primaryContact, passes };
}
