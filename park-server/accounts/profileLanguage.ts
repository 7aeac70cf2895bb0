import { passRows } from '../content/passInfo';
import type { ContactWire, ProfilePassWire, ProfileTicketWire } from '../parkRecords';
import type { Both, Language } from '../parkTypes';
import { productRows } from '../shop/productRows';

import type { Member } from './members';

/** The states of a subscription. */
const states: readonly Both[] = [
  { da: 'Aktivt', en: 'Active' },
  { da: 'Opsagt', en: 'Cancelled' },
  { da: 'Betalingen gik ikke igennem', en: 'The payment failed' },
];
const kroner: Both = { da: '{n} kr.', en: 'DKK {n}' };
const aMonth: Both = { da: '{n} kr. om måneden', en: 'DKK {n} a month' };

export const ticketTitle = ({ Plu, Title }: ProfileTicketWire, language: Language) =>
  productRows.find(({ plu }) => plu === Plu)?.title[language] ?? Title;

/**
 * A member's profile as the app gets it: with the names of cards and tickets in this language, and
 * with the member a second time among the contacts.
 */
export function profileIn(profile: Member['profile'], language: Language): Member['profile'] {
  const ticketIn = (ticket: ProfileTicketWire): ProfileTicketWire => ({
    ...ticket,
    Title: ticketTitle(ticket, language),
  });
  const passIn = (pass: ProfilePassWire): ProfilePassWire => ({
    ...pass,
    PassType: passRows.find(({ kind }) => kind === pass.Kind)?.title[language] ?? pass.PassType,
    PriceDetails: pass.PriceDetails && {
      ...pass.PriceDetails,
      Price: kroner[language].replace('{n}', String(pass.PriceDetails.Price)),
      PriceDescription: aMonth[language].replace('{n}', String(pass.PriceDetails.Price)),
    },
    MembershipDetails: pass.MembershipDetails && {
      ...pass.MembershipDetails,
      SubscriptionStatus: states.find(
        ({ da }) => da === pass.MembershipDetails?.SubscriptionStatus,
      )?.[language],
    },
  });
  const contactIn = (contact: ContactWire): ContactWire => ({
    ...contact,
    Passes: contact.Passes?.map(passIn),
    Tickets: contact.Tickets?.map(ticketIn),
  });
  const PrimaryContact = profile.PrimaryContact && contactIn(profile.PrimaryContact);
  return {
    ...profile,
    PrimaryContact,
    Contacts: [
      ...(PrimaryContact ? [PrimaryContact] : []),
      ...(profile.Contacts ?? []).map(contactIn),
    ],
    AddedPasses: profile.AddedPasses?.map(passIn),
  };
}
