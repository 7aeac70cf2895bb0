import type { LoginDetailsWire } from '../../src/features/account/login/loginWire';
import { contentId } from '../content/contentId';
import type { Mails } from '../mails';
import type { ProfilePassWire } from '../parkRecords';
import type { Both, Language } from '../parkTypes';

import { addPasses } from './changePass';
import { firstMembers, newMember, type Member, type Person, type Service } from './members';
import { profileIn } from './profileLanguage';

/** What a link in an email is for. */
type MailLink =
  | { kind: 'confirm'; email: string }
  | { kind: 'reset'; email: string }
  | { kind: 'change'; memberId: string; newEmail: string };

type SignUp = { member: Member; checks: number };

const TRIES_BEFORE_PAUSE = 5;

const subjects: Record<MailLink['kind'], Both> = {
  confirm: { da: 'Velkommen til Velora', en: 'Welcome to Velora' },
  reset: { da: 'Vælg en ny adgangskode', en: 'Choose a new password' },
  change: { da: 'Bekræft din nye e-mail', en: 'Confirm your new email address' },
};

const pages: Record<MailLink['kind'], string> = {
  confirm: 'confirm.email',
  reset: 'reset.password',
  change: 'change.email',
};

/** Two members without an address are not the same. */
const sameAddress = (one = '', other = '') =>
  one !== '' && one.toLowerCase() === other.toLowerCase();

const emailOf = (member: Member) => member.profile.PrimaryContact?.Email;

/** Members, logins and unused email links of one park. */
export function createAccounts(mails: Mails, now: () => number) {
  const members = firstMembers(now());
  const signUps = new Map<string, SignUp>();
  const mailLinks = new Map<string, MailLink>();
  const failures = new Map<string, number>();

  /** The new member who has not confirmed this address yet. */
  const findWaiting = (email: string) =>
    [...signUps.values()]
      .map(({ member }) => member)
      .find((one) => sameAddress(emailOf(one), email) && !members.includes(one));

  /** Opens the account of a new member, unless another one has the address by now. */
  function open(member: Member) {
    if (!members.includes(member) && !find(emailOf(member) ?? '')) members.push(member);
    return members.includes(member) && !member.isDeleted ? member : undefined;
  }

  let counter = 0;
  const unique = (kind: string) => `${kind}-${Date.now().toString(36)}-${(counter += 1)}`;

  /** Season cards in no account: sent to an address whose owner has not logged in yet, or removed. */
  let looseCards: { card: ProfilePassWire; email?: string }[] = [];

  function receiveCards(member: Member) {
    const received = looseCards.filter(({ email }) => sameAddress(email, emailOf(member)));
    looseCards = looseCards.filter((one) => !received.includes(one));
    addPasses(
      member,
      received.map(({ card }) => card),
    );
  }

  const find = (email: string) =>
    members.find((member) => !member.isDeleted && sameAddress(emailOf(member), email));

  return {
    find,
    /**
     * Keeps a season card that anybody can add by its number. With an address, it also comes into the
     * account with that address, now or after the sign-up.
     */
    keepCard(card: ProfilePassWire, email?: string) {
      looseCards.push({ card, email });
      const member = find(email ?? '');
      if (member) receiveCards(member);
    },
    takeCard(visualId: string): ProfilePassWire | undefined {
      const found = looseCards.find(({ card }) => card.VisualId === visualId);
      looseCards = looseCards.filter((one) => one !== found);
      return found?.card;
    },
    add(person: Person, password?: string): Member {
      // Another member may have had the address before.
      const member = newMember(person, password, contentId(unique('member')));
      members.push(member);
      return member;
    },
    findWaiting,
    byId: (id: string) => members.find(({ profile, isDeleted }) => profile.Id === id && !isDeleted),
    isTaken: (email: string, member: Member) => (find(email) ?? member) !== member,
    /** The first login with a service opens an account, or finds the one with the same address. */
    byService(service: Service, person: Person): Member {
      const known = members.find((member) => member.service === service && !member.isDeleted);
      return known ?? Object.assign(find(person.email) ?? this.add(person), { service });
    },
    /** The token contains the member's id, so a login stays valid after a restart of the park. */
    logIn(member: Member, language: Language = 'da'): LoginDetailsWire {
      receiveCards(member);
      const LoginToken = `${member.profile.Id}.${unique('login')}`;
      member.logins?.add(LoginToken);
      return { Profile: profileIn(member, language, now()), LoginToken };
    },
    byToken(token = ''): Member | undefined {
      const member = this.byId(token.split('.')[0] ?? '');
      if (!member || member.isRefused) return undefined;
      return !member.logins || member.logins.has(token) ? member : undefined;
    },
    /** Ends the member's logins on all phones, but for the one with the token `kept`. */
    endLogins: (member: Member, kept = '') => void (member.logins = new Set([kept])),
    /** The member who signed up with that token, confirmed or not. */
    bySignUp: (token: string | undefined) => signUps.get(token ?? '')?.member,
    /** Counts a wrong password. Returns true when there were too many. */
    failed(email: string) {
      const count = (failures.get(email.toLowerCase()) ?? 0) + 1;
      failures.set(email.toLowerCase(), count);
      return count > TRIES_BEFORE_PAUSE;
    },
    succeeded: (email: string) => void failures.delete(email.toLowerCase()),

    /**
     * Stores a sign-up until its email address is confirmed. Returns the token to check it with. A
     * second sign-up replaces name and password, and keeps what the new member has bought.
     */
    signUp(person: Person, password: string) {
      const token = unique('temporary');
      const member =
        findWaiting(person.email) ?? newMember(person, password, contentId(unique('member')));
      const name = { FirstName: person.firstName, LastName: person.lastName };
      Object.assign(member.profile.PrimaryContact ?? {}, name);
      signUps.set(token, { member: Object.assign(member, { password }), checks: 0 });
      return token;
    },
    /** From the second check on, a sign-up counts as confirmed, as if its email had been read. */
    checkSignUp(token: string | undefined): Member | undefined {
      const signUp = signUps.get(token ?? '');
      if (!signUp) return undefined;
      signUp.checks += 1;
      return signUp.checks > 1 ? open(signUp.member) : this.byId(signUp.member.profile.Id);
    },
    /** The owner of the address has opened a link in an email. */
    confirmSignUp(email: string): Member | undefined {
      const waiting = findWaiting(email);
      return find(email) ?? (waiting && open(waiting));
    },

    /** Sends an email with a link that is valid until `removeLink`. */
    sendLink(mailLink: MailLink, to: string, language: keyof Both, origin: string) {
      const token = unique(mailLink.kind);
      mailLinks.set(token, mailLink);
      const subject = subjects[mailLink.kind][language];
      const link = `${origin}/mit.velora/${pages[mailLink.kind]}?token=${token}`;
      mails.send({ to, subject, link });
    },
    findLink<Kind extends MailLink['kind']>(kind: Kind, token: unknown) {
      const mailLink = mailLinks.get(String(token));
      return mailLink?.kind === kind ? (mailLink as Extract<MailLink, { kind: Kind }>) : undefined;
    },
    removeLink: (token: unknown) => void mailLinks.delete(String(token)),
  };
}

export type Accounts = ReturnType<typeof createAccounts>;
