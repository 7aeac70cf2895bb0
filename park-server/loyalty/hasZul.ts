import { hasBegun, hasEnded } from '../accounts/cardIn';
import { passesOf } from '../accounts/changePass';
import type { Member } from '../accounts/members';

/** Cards on subscription, also those that somebody else pays for. */
const cardsWithZul = (member: Member, now: number) =>
  passesOf(member).filter(
    (card) => card.MembershipDetails?.UserIsSubscriber && !hasEnded(card, now),
  );

const isInUse = (member: Member, now: number) =>
  cardsWithZul(member, now).some((card) => hasBegun(card, now));

/** The loyalty programme comes with a card on subscription, if the park may write to the member. */
export const hasZul = (member: Member, now: number) =>
  isInUse(member, now) && Boolean(member.profile.Permissions?.some(({ Type }) => Type === 0));

export const getsZulLater = (member: Member, now: number) =>
  cardsWithZul(member, now).length > 0 && !isInUse(member, now);
