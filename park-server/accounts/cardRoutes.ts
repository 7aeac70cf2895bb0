import type { RegisteredPassWire } from '../../src/features/passes/records/passWire';
import { json } from '../answers';
import type { ParkCall } from '../createPark';
import type { ContactWire, ProfilePassWire } from '../parkRecords';
import type { Both, ParkAnswer } from '../parkTypes';
import { answerBarcode } from '../pictures/barcode';
import type { Route } from '../routes';

import { passesOf } from './changePass';
import { forMembers, refuse, succeedWith } from './controllerAnswers';
import type { Member } from './members';
import { seasonCard } from './seasonCards';

/** Card numbers for tests. The README describes each. */
const CARD_TO_ADD = '400700009901';
const refusals: Partial<Record<string, { code: number; reason: Both }>> = {
  '400700009902': { code: 413, reason: { da: 'Erhvervsklub', en: 'Business club' } },
  '400700009903': {
    code: 0,
    reason: {
      da: 'Kortet hører til en anden konto. Fjern det der først.',
      en: 'The card belongs to another account. Remove it there first.',
    },
  },
  '400700009904': { code: 5, reason: { da: 'Fejl 5', en: 'Error 5' } },
};
const unknownCard = {
  code: 0,
  reason: {
    da: 'Vi kan ikke finde kortet. Tjek nummeret, og prøv igen.',
    en: 'We can’t find the card. Check the number and try again.',
  },
};

type Keep = (passes: ProfilePassWire[]) => ProfilePassWire[];

const keepIn = (contact: ContactWire, keep: Keep) => ({
  ...contact,
  Passes: keep(contact.Passes ?? []),
});

/** Adds cards. A card that is already among the added ones is replaced. */
function addCards(call: ParkCall, member: Member, cards: ProfilePassWire[]) {
  const { profile } = member;
  const isNew = (old: ProfilePassWire) => cards.every((card) => card.VisualId !== old.VisualId);
  const others = (profile.AddedPasses ?? []).filter(isNew);
  member.profile = { ...profile, AddedPasses: [...others, ...cards] };
  return succeedWith(call, member);
}

function removeCard(call: ParkCall, member: Member, visualId: string) {
  const keep: Keep = (passes) => passes.filter((pass) => pass.VisualId !== visualId);
  const { PrimaryContact, Contacts = [], AddedPasses = [] } = member.profile;
  const removed = [PrimaryContact, ...Contacts, { Passes: AddedPasses }]
    .flatMap((contact) => contact?.Passes ?? [])
    .find((pass) => pass.VisualId === visualId);
  if (removed) call.park.phones.removedCards.set(visualId, removed);
  member.profile = {
    ...member.profile,
    PrimaryContact: PrimaryContact && keepIn(PrimaryContact, keep),
    Contacts: Contacts.map((contact) => keepIn(contact, keep)),
    AddedPasses: keep(AddedPasses),
  };
  return succeedWith(call, member);
}

const cardOfToken = (token: string) => token.replace(/^card-/, '');

const controller = 'POST /MitVelora/MitVeloraPassApp';

/** The card server, for phones without a login. */
function askCardServer({ park, query }: ParkCall): ParkAnswer {
  const phone = query.get('deviceid') ?? '';
  const VisualId = query.get('visualId') ?? cardOfToken(query.get('token') ?? '');
  const { cards } = park.phones;
  const own = cards.filter((card) => card.phone === phone);
  const isKnown = VisualId === CARD_TO_ADD;
  switch (query.get('func')) {
    case 'registeredpass':
      return json(own.map(({ phone: _, ...card }) => card));
    case 'registerinfo':
      return json({ CanRegister: isKnown, ReasonCode: isKnown ? 0 : 1, PassKind: 'VC' });
    case 'requestRegister': {
      const firstName = query.get('firstName') ?? 'Karen';
      if (!isKnown || firstName !== 'Karen') {
        return json({ CanRegister: false, ReasonCode: isKnown ? 8 : 1 });
      }
      const card: RegisteredPassWire = {
        VisualId,
        FirstName: firstName,
        LastName: 'Blixt',
        Email: '',
        IsCardRead: true,
        IsValid: true,
        PassKind: 'VC',
        Token: `card-${VisualId}`,
        SettingsToken: `settings-${VisualId}`,
      };
      park.phones.cards = [...cards.filter((one) => !own.includes(one)), { ...card, phone }];
      return json({ ...card, CanRegister: true });
    }
    case 'delete':
      park.phones.cards = cards.filter(
        (card) => card.phone !== phone || card.VisualId !== VisualId,
      );
      return json({ CanDelete: true });
    case 'email':
      return json({ CanUpdate: true });
    default:
      return json({ errorMessage: 'Unknown func' }, 400);
  }
}

/** Adds and removes season cards, also for phones without a login. */
export const cardRoutes: Record<string, Route> = {
  [`${controller}/AddPass`]: forMembers((call, member) => {
    // Cards show their number in two parts.
    const VisualId = String(call.body['VisualId']).replace(/\s/g, '');
    // Whoever pays for a sent card still has it, and must not take it from its new owner.
    if (passesOf(member).some((card) => card.VisualId === VisualId)) {
      return succeedWith(call, member);
    }
    const { accounts, phones } = call.park;
    const found = phones.removedCards.get(VisualId) ?? accounts.takeSentCard(VisualId);
    if (found) {
      phones.removedCards.delete(VisualId);
      return addCards(call, member, [found]);
    }
    if (VisualId !== CARD_TO_ADD) {
      const { reason, code } = refusals[VisualId] ?? unknownCard;
      return refuse(call, reason, code);
    }
    return addCards(call, member, [
      seasonCard({ VisualId, FirstName: String(call.body['FirstName']), LastName: 'Blixt' }),
    ]);
  }),
  [`${controller}/RemovePass`]: forMembers((call, member) =>
    removeCard(call, member, String(call.body['VisualId'])),
  ),
  [`${controller}/MergePasses`]: forMembers((call, member) => {
    const tokens = (call.body['RegisteredDeviceCardTokens'] ?? []) as string[];
    return addCards(
      call,
      member,
      tokens.map((token) => seasonCard({ VisualId: cardOfToken(token), FirstName: 'Karen' })),
    );
  }),
  'GET /layouts/app/Pass.ashx': askCardServer,
  'POST /layouts/app/Pass.ashx': askCardServer,
  'GET /layouts/app/barcode.ashx': ({ query, park }) =>
    answerBarcode(cardOfToken(query.get('token') ?? ''), park),
};
