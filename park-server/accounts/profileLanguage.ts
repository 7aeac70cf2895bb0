import { getsZulLater, hasZul } from '../loyalty/hasZul';
import type { ContactWire, ProfilePassWire, ProfileTicketWire } from '../parkRecords';
import { readServerDate } from '../parkTime';
import type { Language } from '../parkTypes';
import { productRows } from '../shop/productRows';
import { paymentMethodsOf } from '../shop/savedCards';

import { cardIn } from './cardIn';
import type { Member } from './members';

export const ticketTitle = ({ Plu, Title }: ProfileTicketWire, language: Language) =>
  productRows.find(({ plu }) => plu === Plu)?.title[language] ?? Title;

/** The app gets the code of a ticket two weeks before its day. */
const CODE_TIME_MS = 14 * 24 * 60 * 60_000;

const isTooEarly = ({ TicketDate }: ProfileTicketWire, now: number) =>
  TicketDate !== undefined && readServerDate(TicketDate) - now > CODE_TIME_MS;

/**
 * A member's profile as the app gets it: in this language, with all that follows from cards, dates,
 * consents and saved payment cards, and with the member a second time among the contacts.
 */
export function profileIn(member: Member, language: Language, now: number): Member['profile'] {
  const { profile } = member;
  const ticketIn = (ticket: ProfileTicketWire): ProfileTicketWire => ({
    ...ticket,
    Title: ticketTitle(ticket, language),
    ...(isTooEarly(ticket, now) && { TicketStatus: 'NotReady', BarcodeUrl: undefined }),
  });
  const passIn = (pass: ProfilePassWire) => cardIn(pass, profile.PrimaryContact, language, now);
  const contactIn = (contact: ContactWire): ContactWire => ({
    ...contact,
    Passes: contact.Passes?.map(passIn),
    Tickets: contact.Tickets?.map(ticketIn),
  });
  const PrimaryContact = profile.PrimaryContact && contactIn(profile.PrimaryContact);
  return {
    ...profile,
    PaymentMethods: paymentMethodsOf(member),
    HasZul: hasZul(member, now),
    ...(getsZulLater(member, now) && { RecommendedActions: [{ Action: 'WaitUntilValid_Zul' }] }),
    PrimaryContact,
    Contacts: [
      ...(PrimaryContact ? [PrimaryContact] : []),
      ...(profile.Contacts ?? []).map(contactIn),
    ],
    AddedPasses: profile.AddedPasses?.map(passIn),
  };
}
