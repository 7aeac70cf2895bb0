import type { RegisteredPassWire } from '../../src/features/passes/records/passWire';
import { json } from '../answers';
import type { ParkCall } from '../createPark';
import type { Both, ParkAnswer } from '../parkTypes';
import { answerBarcode } from '../pictures/barcode';
import type { Route } from '../routes';

import { addPasses, changePass, findPass } from './changePass';
import { forMembers, refuse, succeedWith } from './controllerAnswers';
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
    if (findPass(member, VisualId)) return succeedWith(call, member);
    const { accounts, now } = call.park;
    const found = accounts.takeCard(VisualId);
    if (!found && VisualId !== CARD_TO_ADD) {
      const { reason, code } = refusals[VisualId] ?? unknownCard;
      return refuse(call, reason, code);
    }
    const FirstName = String(call.body['FirstName']);
    addPasses(member, [found ?? seasonCard(now(), { VisualId, FirstName, LastName: 'Blixt' })]);
    return succeedWith(call, member);
  }),
  [`${controller}/RemovePass`]: forMembers((call, member) => {
    changePass(member, String(call.body['VisualId']), (card) => {
      call.park.accounts.keepCard(card);
      return undefined;
    });
    return succeedWith(call, member);
  }),
  [`${controller}/MergePasses`]: forMembers((call, member) => {
    const tokens = (call.body['RegisteredDeviceCardTokens'] ?? []) as string[];
    const cards = tokens.map((token) => ({ VisualId: cardOfToken(token), FirstName: 'Karen' }));
    addPasses(
      member,
      cards.map((card) => seasonCard(call.park.now(), card)),
    );
    return succeedWith(call, member);
  }),
  'GET /layouts/app/Pass.ashx': askCardServer,
  'POST /layouts/app/Pass.ashx': askCardServer,
  'GET /layouts/app/barcode.ashx': ({ query, park }) =>
    answerBarcode(cardOfToken(query.get('token') ?? ''), park),
};
