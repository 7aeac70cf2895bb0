import { contentId } from '../content/contentId';
import { permissionTypes } from '../content/permissions';
import type { ContactWire, CreditCardWire, ProfileWire } from '../parkRecords';
import { firstCards } from '../shop/savedCards';

import { cardsOfBente, cardsOfKaj, cardsOfSigne, cardsOfVera, cardsOfViggo } from './seasonCards';

/** An account at another company that can log in to the park. */
export type Service = 'facebook' | 'facebookWithoutEmail' | 'apple';

/** An account. */
export type Member = {
  profile: ProfileWire;
  savedCards: CreditCardWire[];
  /** Missing for members who signed up with another service. */
  password?: string;
  /** Logs in this member, whatever the address is. */
  service?: Service;
  /** Must accept new terms at the next login. */
  hasNewTerms?: boolean;
  /** Every token of this member is refused. */
  isRefused?: boolean;
  isDeleted?: boolean;
  /** The tokens that are still accepted. Without it, all are. */
  logins?: Set<string>;
};

export type Person = { firstName: string; lastName: string; email: string };

const permissionOf = (type: number) => ({
  Type: type,
  Id: contentId(`permission-${type}`),
  TypeText: permissionTypes.find((row) => row.type === type)?.word ?? '',
});

/** Gives or withdraws a member's consent. */
export function setPermission(member: Member, type: number, isGiven: boolean) {
  const others = (member.profile.Permissions ?? []).filter(({ Type }) => Type !== type);
  const Permissions = isGiven ? [...others, permissionOf(type)] : others;
  member.profile = { ...member.profile, Permissions };
}

/** The id of one of the first members. */
export const memberId = (email: string) => contentId(`member-${email}`);

/** A new account with only a name and an email address, which other accounts may have had. */
export function newMember(
  { firstName, lastName, email }: Person,
  password?: string,
  id = memberId(email),
): Member {
  return {
    password,
    savedCards: [],
    profile: {
      Id: id,
      HasPassword: password !== undefined,
      HasRequiredProfileData: true,
      PrimaryContact: {
        Id: contentId(`contact-${id}`),
        FirstName: firstName,
        LastName: lastName,
        Email: email,
        Phone: '',
        AddressLine1: '',
        AddressLine2: '',
        AddressLine3: '',
        PostalCode: '',
        City: '',
        Country: '',
        BirthDateValuesValues: undefined,
        Passes: [],
        Tickets: [],
      },
      Contacts: [],
      AddedPasses: [],
      Interests: [],
      Involvements: [{ Type: 1, TypeText: 'mitvelora' }],
      Permissions: [],
      RecommendedActions: [],
    },
  };
}

const PASSWORD = 'lanterne1';

type MemberRow = Person &
  Partial<Omit<Member, 'profile' | 'savedCards'>> & {
    details?: Partial<ProfileWire>;
    /** The member's cards and tickets. */
    belongings?: (member: ContactWire, now: number) => Partial<ProfileWire>;
  };

const rows: readonly MemberRow[] = [
  { firstName: 'Anna', lastName: 'Lund', email: 'anna@velora.test', password: PASSWORD },
  {
    firstName: 'Viggo',
    lastName: 'Holm',
    email: 'viggo@velora.test',
    password: PASSWORD,
    belongings: cardsOfViggo,
    details: {
      Interests: [{ Type: 3 }, { Type: 8 }],
      Involvements: [
        { Type: 1, TypeText: 'mitvelora' },
        { Type: 2, TypeText: 'zul' },
      ],
      Permissions: [permissionOf(0), permissionOf(1), permissionOf(3)],
    },
  },
  {
    firstName: 'Signe',
    lastName: 'Dam',
    email: 'signe@velora.test',
    password: PASSWORD,
    belongings: cardsOfSigne,
  },
  {
    firstName: 'Vera',
    lastName: 'Skov',
    email: 'vera@velora.test',
    password: PASSWORD,
    belongings: cardsOfVera,
  },
  {
    firstName: 'Bente',
    lastName: 'Krag',
    email: 'bente@velora.test',
    password: PASSWORD,
    belongings: cardsOfBente,
  },
  {
    firstName: 'Kaj',
    lastName: 'Toft',
    email: 'kaj@velora.test',
    password: PASSWORD,
    belongings: cardsOfKaj,
  },
  { firstName: 'Freja', lastName: 'Berg', email: 'freja@velora.test', service: 'facebook' },
  // Facebook does not tell the park every address.
  { firstName: 'Omar', lastName: 'Saleh', email: '', service: 'facebookWithoutEmail' },
  {
    firstName: 'Oskar',
    lastName: '',
    email: 'oskar@velora.test',
    password: PASSWORD,
    details: { HasRequiredProfileData: false },
  },
  {
    firstName: 'Tilde',
    lastName: 'Krogh',
    email: 'tilde@velora.test',
    password: PASSWORD,
    hasNewTerms: true,
  },
  {
    firstName: 'Aage',
    lastName: 'Friis',
    email: 'aage@velora.test',
    password: PASSWORD,
    isRefused: true,
  },
];

const home = {
  Phone: '+45 55 50 12 34',
  AddressLine1: 'Lygtevej 7',
  AddressLine2: '2. tv.',
  PostalCode: '4700',
  City: 'Næstved',
  Country: 'DK',
  BirthDateValuesValues: { Year: 1988, Month: 3, Day: 1 },
};

/** The members of a new park. The README describes each. */
export const firstMembers = (now: number): Member[] =>
  rows.map(({ firstName, lastName, email, password, details, belongings, ...rest }) => {
    const member = newMember({ firstName, lastName, email }, password);
    const isComplete = details?.HasRequiredProfileData !== false;
    const contact = { ...member.profile.PrimaryContact!, ...(isComplete && home) };
    return {
      ...member,
      ...rest,
      savedCards: firstCards[email] ?? [],
      profile: {
        ...member.profile,
        PrimaryContact: contact,
        ...details,
        ...belongings?.(contact, now),
      },
    };
  });
