import { memberId, type Member } from '../accounts/members';
import { contentId } from '../content/contentId';
import type { CreditCardWire } from '../parkRecords';

const card = (name: string, more: Partial<CreditCardWire>): CreditCardWire => ({
  Id: contentId(`payment-card-${name}`),
  CanQuickPurchase: true,
  Expired: false,
  ExpiresSoon: false,
  IsRemovable: true,
  TypeName: 'Visa',
  TypeImage: '/media/icons/payment-card.png',
  ...more,
});

/** The payment cards that the members have saved. */
const firstCards: Partial<Record<string, CreditCardWire[]>> = {
  'oskar@velora.test': [card('of-oskar', { MaskedPan: '**** 7788' })],
  'viggo@velora.test': [card('of-viggo', { MaskedPan: '**** 1904' })],
  'bente@velora.test': [
    card('of-bente', { MaskedPan: 'XXXXXXXXXXXX9012', TypeName: 'MasterCard' }),
    card('second-of-bente', { MaskedPan: 'XXXXXXXXXXXX7733', TypeName: 'MasterCard' }),
  ],
  'signe@velora.test': [
    card('of-signe', { MaskedPan: '**** 4321' }),
    // Has to be paid with on the payment page, like a new card.
    card('second-of-signe', {
      MaskedPan: '**** 5588',
      TypeName: 'Mastercard',
      CanQuickPurchase: false,
    }),
    card('old-of-signe', { MaskedPan: '**** 0006', Expired: true }),
  ],
};

export function createSavedCards() {
  const cards = new Map(
    Object.entries(firstCards).map(([email, list = []]) => [memberId(email), [...list]]),
  );
  const of = (member: Member | undefined) => cards.get(member?.profile.Id ?? '') ?? [];
  return {
    of,
    save(member: Member, number: string) {
      const { Id } = member.profile;
      const saved = card(`${Id}-${number}`, { MaskedPan: `**** ${number}` });
      cards.set(Id, [...of(member).filter((one) => one.Id !== saved.Id), saved]);
      return saved;
    },
    remove(member: Member, id: string) {
      cards.set(
        member.profile.Id,
        of(member).filter(({ Id }) => Id !== id),
      );
    },
  };
}
