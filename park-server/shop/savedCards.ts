import type { Member } from '../accounts/members';
import { contentId } from '../content/contentId';
import type { CreditCardWire, PaymentMethodWire } from '../parkRecords';

export const paymentCardId = (name: string) => contentId(`payment-card-${name}`);

const card = (name: string, more: Partial<CreditCardWire>): CreditCardWire => ({
  Id: paymentCardId(name),
  CanQuickPurchase: true,
  Expired: false,
  ExpiresSoon: false,
  IsRemovable: true,
  TypeName: 'Visa',
  TypeImage: '/media/icons/payment-card.png',
  ...more,
});

/** The payment cards that the first members have saved. */
export const firstCards: Partial<Record<string, CreditCardWire[]>> = {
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

/** Saves the payment card with these last digits. */
export function saveCard(member: Member, digits: string) {
  const saved = card(`${member.profile.Id}-${digits}`, { MaskedPan: `**** ${digits}` });
  member.savedCards = [...member.savedCards.filter(({ Id }) => Id !== saved.Id), saved];
  return saved;
}

/** How a season card is paid whose buyer has an agreement with the payment app. */
export const mobilePay: PaymentMethodWire = { Id: contentId('mobile-pay'), TypeName: 'MobilePay' };

/** Everything with which the member can pay for season cards, as the account lists it. */
export const paymentMethodsOf = ({ savedCards }: Member): PaymentMethodWire[] => [
  ...savedCards.map((one) => ({
    ...one,
    MaskedPanWithType: `${one.TypeName} ${one.MaskedPan}`,
  })),
  mobilePay,
];
