import { hasBegun, hasEnded } from '../accounts/cardIn';
import { passesOf } from '../accounts/changePass';
import type { Member } from '../accounts/members';

/** Cards on subscription, also those that somebody else pays for. */
const cardsWithZul = (member: Pick<Member, 'profile'>) =>
  passesOf(member).filter((card) => card.MembershipDetails?.UserIsSubscriber && !hasEnded(card));

/** The loyalty programme comes with a card on subscription, if the park may write to the member. */
export const hasZul = (member: Pick<Member, 'profile'>) =>
  cardsWithZul(member).some(hasBegun) &&
  Boolean(member.profile.Permissions?.some(({ Type }) => Type === 0));

export const getsZulLater = (member: Pick<Member, 'profile'>) =>
  cardsWithZul(member).length > 0 && !cardsWithZul(member).some(hasBegun);
