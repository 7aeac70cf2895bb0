import type { ContactWire, ProfilePassWire } from '../parkRecords';

import type { Member } from './members';

/** Changes one season card, in any list of the account. Without a new card, the old one is removed. */
export function changePass(
  member: Member,
  visualId: string,
  change: (pass: ProfilePassWire) => ProfilePassWire | undefined,
) {
  const changeIn = (passes: ProfilePassWire[] = []) =>
    passes.flatMap((pass) => (pass.VisualId === visualId ? (change(pass) ?? []) : pass));
  const inContact = (contact: ContactWire) => ({ ...contact, Passes: changeIn(contact.Passes) });
  const { profile } = member;
  member.profile = {
    ...profile,
    PrimaryContact: profile.PrimaryContact && inContact(profile.PrimaryContact),
    Contacts: profile.Contacts?.map(inContact),
    AddedPasses: changeIn(profile.AddedPasses),
  };
}

export const passesOf = ({ profile }: Member) =>
  [profile.PrimaryContact, ...(profile.Contacts ?? [])]
    .flatMap((contact) => contact?.Passes ?? [])
    .concat(profile.AddedPasses ?? []);

export const findPass = (member: Member, visualId: string) =>
  passesOf(member).find((pass) => pass.VisualId === visualId);

/** Adds season cards to those without a holder in the account, except cards that it has already. */
export function addPasses(member: Member, passes: readonly ProfilePassWire[]) {
  const { profile } = member;
  const added = passes.filter(({ VisualId }) => !findPass(member, VisualId));
  member.profile = { ...profile, AddedPasses: [...(profile.AddedPasses ?? []), ...added] };
}
