import type { ContactWire, ProfilePassWire } from '../parkRecords';

import type { Member } from './members';

type Change = (pass: ProfilePassWire) => ProfilePassWire;

const changeIn = (passes: ProfilePassWire[] | undefined, visualId: string, change: Change) =>
  passes?.map((pass) => (pass.VisualId === visualId ? change(pass) : pass));

/** Changes one season card of a member, in any of the account's lists. */
export function changePass(member: Member, visualId: string, change: Change) {
  const inContact = (contact: ContactWire) => ({
    ...contact,
    Passes: changeIn(contact.Passes, visualId, change),
  });
  const { profile } = member;
  member.profile = {
    ...profile,
    PrimaryContact: profile.PrimaryContact && inContact(profile.PrimaryContact),
    Contacts: profile.Contacts?.map(inContact),
    AddedPasses: changeIn(profile.AddedPasses, visualId, change),
  };
}

export const passesOf = ({ profile }: Pick<Member, 'profile'>) =>
  [profile.PrimaryContact, ...(profile.Contacts ?? [])]
    .flatMap((contact) => contact?.Passes ?? [])
    .concat(profile.AddedPasses ?? []);

/** Adds season cards that have no holder in the account yet. */
export function addPasses(member: Member, passes: readonly ProfilePassWire[]) {
  const { profile } = member;
  member.profile = { ...profile, AddedPasses: [...(profile.AddedPasses ?? []), ...passes] };
}
