import type { ContactWire } from '../parkRecords';
import type { JsonRecord } from '../parkTypes';
import type { Route } from '../routes';

import {
  addressTaken,
  field,
  forMembers,
  refuse,
  refuseField,
  succeed,
  succeedWith,
} from './controllerAnswers';
import { confirmed, oldLink, passwordFault } from './loginRoutes';
import { setPermission } from './members';

/** Fields of the profile forms and the matching fields of a contact. */
const contactFields: Record<string, keyof ContactWire> = {
  FirstName: 'FirstName',
  LastName: 'LastName',
  Phone: 'Phone',
  Address: 'AddressLine1',
  Address2: 'AddressLine2',
  ZipCode: 'PostalCode',
  City: 'City',
  Country: 'Country',
};

function readBirthday(value: unknown) {
  const day = new Date(String(value));
  if (Number.isNaN(day.getTime())) return null;
  return { Year: day.getUTCFullYear(), Month: day.getUTCMonth() + 1, Day: day.getUTCDate() };
}

function editContact(contact: ContactWire, form: JsonRecord): ContactWire {
  const changes = Object.entries(form).flatMap(([name, value]) => {
    const target = contactFields[name];
    return target && typeof value === 'string' ? [[target, value]] : [];
  });
  const birthday = form['Birthday'] ? readBirthday(form['Birthday']) : null;
  return {
    ...contact,
    ...(Object.fromEntries(changes) as Partial<ContactWire>),
    ...(birthday && { BirthDateValuesValues: birthday }),
  };
}

const isComplete = (contact: ContactWire) =>
  Boolean(contact.FirstName && contact.LastName && contact.BirthDateValuesValues);

const edit: Route = forMembers((call, member) => {
  const form = (call.body['Form'] ?? {}) as JsonRecord;
  const { ContactId } = call.body;
  const { PrimaryContact, Contacts = [] } = member.profile;
  const isPrimary = !ContactId || ContactId === PrimaryContact?.Id;
  const contact = isPrimary && PrimaryContact ? editContact(PrimaryContact, form) : PrimaryContact;
  member.profile = {
    ...member.profile,
    PrimaryContact: contact,
    Contacts: Contacts.map((one) => (one.Id === ContactId ? editContact(one, form) : one)),
    // A profile that was complete stays complete.
    HasRequiredProfileData:
      member.profile.HasRequiredProfileData || (contact ? isComplete(contact) : false),
  };
  return succeedWith(call, member);
});

const wrongPassword = {
  da: 'Den nuværende adgangskode er ikke rigtig.',
  en: 'The current password isn’t right.',
};

const account = 'POST /MitVelora/AccountApp';

/** A member's profile and its changes. */
export const accountRoutes: Record<string, Route> = {
  [`${account}/GetProfile`]: forMembers(succeedWith),
  [`${account}/EditProfileDetails`]: edit,
  [`${account}/EditContactDetails`]: edit,
  [`${account}/RequestEmailChange`]: forMembers((call, member) => {
    const newEmail = field(call, 'ChangeEmailFormEmail');
    const { accounts } = call.park;
    if (accounts.isTaken(newEmail, member)) {
      return refuseField(call, 'ChangeEmailFormEmail', addressTaken);
    }
    const mailLink = { kind: 'change', memberId: member.profile.Id, newEmail } as const;
    accounts.sendLink(mailLink, newEmail, call.language, call.origin);
    return succeed();
  }),
  [`${account}/ConfirmEmailChange`]: (call) => {
    const { accounts } = call.park;
    const mailLink = accounts.findLink('change', call.body['Token']);
    const member = mailLink && accounts.byId(mailLink.memberId);
    if (!mailLink || !member?.profile.PrimaryContact) return refuse(call, oldLink, 1);
    accounts.removeLink(call.body['Token']);
    // Somebody else may have opened an account with the address since the mail was sent.
    if (accounts.isTaken(mailLink.newEmail, member)) return refuse(call, addressTaken);
    const PrimaryContact = { ...member.profile.PrimaryContact, Email: mailLink.newEmail };
    member.profile = { ...member.profile, PrimaryContact };
    return succeed(confirmed(call, member));
  },
  [`${account}/ChangePassword`]: forMembers((call, member) => {
    if (member.password && member.password !== field(call, 'ExistingPassword')) {
      return refuseField(call, 'ExistingPassword', wrongPassword);
    }
    const password = field(call, 'NewPassword');
    const fault = passwordFault(password, member);
    if (fault) return refuseField(call, 'NewPassword', fault);
    member.password = password;
    member.profile = { ...member.profile, HasPassword: true };
    call.park.accounts.endLogins(member, call.headers['logintoken']);
    return succeed();
  }),
  [`${account}/ChangePermission`]: forMembers((call, member) => {
    const { PermissionType, Value } = call.body;
    setPermission(member, Number(PermissionType), Value === true);
    return succeedWith(call, member);
  }),
  [`${account}/RemoveAllPermissions`]: forMembers((call, member) => {
    member.profile = { ...member.profile, Permissions: [] };
    return succeedWith(call, member);
  }),
  [`${account}/DeleteProfileRequest`]: forMembers((_, member) => {
    member.isDeleted = true;
    return succeed();
  }),
  [`${account}/ChangeInterest`]: forMembers(() => succeed()),
  [`${account}/SetPrimaryContact`]: forMembers(succeedWith),
  [`${account}/SetEmptyContactAsPrimary`]: forMembers(succeedWith),
  [`${account}/SetPrimaryPass`]: forMembers(succeedWith),
};
