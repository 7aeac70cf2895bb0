import type { LoginDetailsWire } from '../../src/features/account/login/loginWire';
import type { Mails } from '../mails';
import type { ProfilePassWire } from '../parkRecords';
import type { Both, Language } from '../parkTypes';

import { addPasses } from './changePass';
import { firstMembers, newMember, type Member, type Person } from './members';
import { profileIn } from './profileLanguage';

/** What a link in an email is for. */
type MailLink =
  | { kind: 'confirm'; email: string }
  | { kind: 'reset'; email: string }
  | { kind: 'change'; email: string; newEmail: string };

type SignUp = { member: Member; email: string; checks: number };

const TRIES_BEFORE_PAUSE = 5;

const subjects: Record<MailLink['kind'], Both> = {
  confirm: { da: 'Velkommen til Velora', en: 'Welcome to Velora' },
  reset: { da: 'Vælg en ny adgangskode', en: 'Choose a new password' },
  change: { da: 'Bekræft din nye e-mail', en: 'Confirm your new email' },
};

const pages: Record<MailLink['kind'], string> = {
  confirm: 'confirm.email',
  reset: 'reset.password',
  change: 'change.email',
};

const sameAddress = (one = '', other = '') => one.toLowerCase() === other.toLowerCase();

const emailOf = (member: Member) => member.profile.PrimaryContact?.Email;

/** Members, logins and unused email links of one park. */
export function createAccounts(mails: Mails) {
  const members = firstMembers();
  const signUps = new Map<string, SignUp>();
  const mailLinks = new Map<string, MailLink>();
  const ended = new Set<string>();
  const failures = new Map<string, number>();
  let counter = 0;
  const unique = (kind: string) => `${kind}-${Date.now().toString(36)}-${(counter += 1)}`;

  /** Season cards that were sent to an address, until its owner logs in. */
  const sentCards = new Map<string, ProfilePassWire[]>();

  function find(email: string) {
    const member = members.find((one) => !one.isDeleted && sameAddress(emailOf(one), email));
    const cards = sentCards.get(email.toLowerCase());
    if (member && cards) {
      sentCards.delete(email.toLowerCase());
      addPasses(member, cards);
    }
    return member;
  }

  return {
    find,
    /** Puts a season card into the account with that address, now or after the sign-up. */
    sendCard(email: string, card: ProfilePassWire) {
      sentCards.set(email.toLowerCase(), [...(sentCards.get(email.toLowerCase()) ?? []), card]);
      find(email);
    },
    add(person: Person, password?: string): Member {
      const member = newMember(person, password);
      members.push(member);
      return member;
    },
    /** The token contains the member's id, so a login stays valid after a restart of the park. */
    logIn: (member: Member, language: Language = 'da'): LoginDetailsWire => ({
      Profile: profileIn(member.profile, language),
      LoginToken: `${member.profile.Id}.${unique('login')}`,
    }),
    byToken(token: string | undefined): Member | undefined {
      if (!token || ended.has(token)) return undefined;
      const id = token.split('.')[0];
      return members.find(
        (member) => member.profile.Id === id && !member.isRefused && !member.isDeleted,
      );
    },
    endToken: (token: string) => void ended.add(token),
    /** The member who signed up with that token, confirmed or not. */
    bySignUp: (token: string | undefined) => signUps.get(token ?? '')?.member,
    /** Counts a wrong password. Returns true when there were too many. */
    failed(email: string) {
      const count = (failures.get(email.toLowerCase()) ?? 0) + 1;
      failures.set(email.toLowerCase(), count);
      return count > TRIES_BEFORE_PAUSE;
    },
    succeeded: (email: string) => void failures.delete(email.toLowerCase()),

    /** Stores a sign-up until its email address is confirmed. Returns the token to check it with. */
    signUp(person: Person, password: string) {
      const token = unique('temporary');
      signUps.set(token, { member: newMember(person, password), email: person.email, checks: 0 });
      return token;
    },
    /** From the second check on, a sign-up counts as confirmed, as if its email had been read. */
    checkSignUp(token: string | undefined): Member | undefined {
      const signUp = signUps.get(token ?? '');
      if (!signUp) return undefined;
      signUp.checks += 1;
      return signUp.checks > 1 ? this.confirmSignUp(signUp.email) : find(signUp.email);
    },
    confirmSignUp(email: string): Member | undefined {
      const waiting = [...signUps.values()].find((signUp) => sameAddress(signUp.email, email));
      if (waiting && !find(email)) members.push(waiting.member);
      return find(email);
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
