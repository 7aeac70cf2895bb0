import { passRows } from '../content/passInfo';
import type { ContactWire, ProfilePassWire, ProfileTicketWire } from '../parkRecords';
import type { Both, Language } from '../parkTypes';
import { productRows } from '../shop/productRows';

import type { Member } from './members';

const active: Both = { da: 'Aktivt', en: 'Active' };
const kroner: Both = { da: '{n} kr.', en: 'DKK {n}' };
const aMonth: Both = { da: '{n} kr. om måneden', en: 'DKK {n} a month' };

/** A member's profile with the names of cards and tickets in this language. */
export function profileIn(profile: Member['profile'], language: Language): Member['profile'] {
  const ticketIn = (ticket: ProfileTicketWire): ProfileTicketWire => ({
    ...ticket,
    Title: productRows.find(({ plu }) => plu === ticket.Plu)?.title[language] ?? ticket.Title,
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
      ...(pass.MembershipDetails.SubscriptionStatus && {
        SubscriptionStatus: active[language],
      }),
    },
  });
  const contactIn = (contact: ContactWire): ContactWire => ({
    ...contact,
    Passes: contact.Passes?.map(passIn),
    Tickets: contact.Tickets?.map(ticketIn),
  });
  return {
    ...profile,
    PrimaryContact: profile.PrimaryContact && contactIn(profile.PrimaryContact),
    Contacts: profile.Contacts?.map(contactIn),
    AddedPasses: profile.AddedPasses?.map(passIn),
  };
}
