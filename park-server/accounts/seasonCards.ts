import { contentId } from '../content/contentId';
import type {
  ContactWire,
  MembershipDetailsWire,
  PaymentMethodWire,
  ProfilePassWire,
} from '../parkRecords';
import { parkDay, parkTime, serverDate } from '../parkTime';

import { ticketsOfSigne } from './tickets';

const inDays = (days: number) => serverDate(parkTime(parkDay(Date.now(), days)));

/** The same day of another month. */
function inMonths(months: number, from = Date.now()) {
  const { year, month, day } = parkDay(from);
  return parkTime({ year, month: month + months, day });
}

const details: MembershipDetailsWire = {
  HasUser: true,
  HasPhoto: true,
  RecommendedActionSale: 0,
  RecommendedActionFunctional: [],
  ShowEmail: true,
  ShowZipCode: true,
  ShowBirthDate: true,
  ShowExpiryDate: true,
  ShowImageStatus: true,
};

type CardRow = Partial<ProfilePassWire> & { VisualId: string };

/** A complete card with a holder. `cardIn` adds what follows from its kind and its dates. */
export const seasonCard = (
  { MembershipDetails, ...card }: CardRow,
  holder?: ContactWire,
): ProfilePassWire => ({
  Kind: 'VC',
  ImageUrl: `/media/barcodes/${card.VisualId}.png`,
  ValidUntil: inDays(200),
  ContactId: holder?.Id,
  FirstName: holder?.FirstName,
  LastName: holder?.LastName,
  Email: holder?.Email,
  BirthDate: holder?.BirthDateValuesValues ?? undefined,
  ...card,
  MembershipDetails: { ...details, ...MembershipDetails },
});

/** A card without a holder. */
export const newCard = (card: CardRow): ProfilePassWire =>
  seasonCard({
    ...card,
    MembershipDetails: { HasUser: false, HasPhoto: false, ...card.MembershipDetails },
  });

const paymentCard = (name: string, TypeName: string, MaskedPan: string): PaymentMethodWire => ({
  Id: contentId(`payment-card-${name}`),
  MaskedPan,
  TypeName,
  MaskedPanWithType: `${TypeName} ${MaskedPan}`,
  IsRemovable: true,
});

const cardOfSigne = paymentCard('of-signe', 'Visa', '**** 4321');
const cardOfBente = paymentCard('of-bente', 'MasterCard', 'XXXXXXXXXXXX9012');
const secondCardOfBente = paymentCard('second-of-bente', 'MasterCard', 'XXXXXXXXXXXX7733');

/** How a season card is paid whose buyer has an agreement with the payment app. */
export const mobilePay: PaymentMethodWire = { Id: contentId('mobile-pay'), TypeName: 'MobilePay' };

const child: ContactWire = {
  Id: contentId('contact-alma'),
  FirstName: 'Alma',
  LastName: 'Dam',
  BirthDateValuesValues: { Year: 2016, Month: 8, Day: 24 },
};

const friend = { FirstName: 'Ingolf', LastName: 'Dam', Email: 'ingolf@velora.test' };

/** Two cards that can be upgraded. */
export const cardsOfVera = (vera: ContactWire) => ({
  PrimaryContact: {
    ...vera,
    Passes: [
      seasonCard(
        { VisualId: '400700007112', MembershipDetails: { RecommendedActionSale: 1 } },
        vera,
      ),
      seasonCard(
        {
          VisualId: '400700007224',
          Kind: 'SC',
          MembershipDetails: { RecommendedActionSale: 2 },
        },
        vera,
      ),
    ],
  },
});

/** The details that change when a subscription is cancelled or resumed. */
export const renewal = (isOn: boolean): MembershipDetailsWire => ({
  SubscriptionStatus: isOn ? 'Aktivt' : 'Opsagt',
  ShowNextPaymentDate: isOn,
  ShowExpiryDateOngoing: isOn,
  CanUnsubscribe: isOn,
  CanResubscribe: !isOn,
  CanChangePaymentMethod: isOn,
});

/** A card on subscription, which runs for at least a year. */
export const subscription = (start = inMonths(-5), monthsPaid = 1) => ({
  ValidUntil: serverDate(inMonths(12, start)),
  MembershipDetails: {
    ...renewal(true),
    ShowPaymentType: true,
    SubscriptionNextPayment: serverDate(inMonths(monthsPaid)),
    UserIsSubscriber: true,
    CanHaveMobilePaySubscription: true,
    ActiveFromDate: serverDate(start),
  } satisfies MembershipDetailsWire,
});

const childOfBente = (FirstName: string, Year: number): ContactWire => ({
  Id: contentId(`contact-${FirstName}`),
  FirstName,
  LastName: 'Krag',
  BirthDateValuesValues: { Year, Month: 5, Day: 17 },
});

/** Subscriptions in every state, and a card that only people from 65 may hold. */
export function cardsOfBente(bente: ContactWire) {
  const [nanna, villads] = [childOfBente('Nanna', 2014), childOfBente('Villads', 2011)];
  const plain = subscription();
  const paidInApp = seasonCard(
    {
      ...plain,
      VisualId: '400700008113',
      PaymentMethodId: mobilePay.Id,
      MembershipDetails: { ...plain.MembershipDetails, PaymentIsMobilePay: true },
    },
    bente,
  );
  const cancelled = seasonCard(
    {
      ...plain,
      VisualId: '400700008225',
      IsCancelled: true,
      PaymentMethodId: cardOfBente.Id,
      MembershipDetails: { ...plain.MembershipDetails, ...renewal(false) },
    },
    nanna,
  );
  const unpaid = seasonCard(
    {
      ...plain,
      VisualId: '400700008337',
      PaymentMethodId: secondCardOfBente.Id,
      MembershipDetails: {
        ...plain.MembershipDetails,
        ShowNextPaymentDate: false,
        SubscriptionStatus: 'Betalingen gik ikke igennem',
        RecommendedActionSale: 4,
        RecommendedActionFunctional: [1],
      },
    },
    villads,
  );
  const startsLater = seasonCard({
    ...{ FirstName: 'Jens-Christian', LastName: 'Krag-Mortensen', Email: 'jc@velora.test' },
    VisualId: '400700008664',
    Kind: 'SC',
    ValidUntil: inDays(395),
    MembershipDetails: { ActiveFromDate: inDays(30) },
  });
  return {
    PrimaryContact: { ...bente, Passes: [paidInApp] },
    Contacts: [
      { ...nanna, Passes: [cancelled] },
      { ...villads, Passes: [unpaid] },
    ],
    AddedPasses: [startsLater, newCard({ VisualId: '400700008449', Kind: 'SEN' })],
    PaymentMethods: [cardOfBente, secondCardOfBente, mobilePay],
  };
}

export const cardsOfViggo = (viggo: ContactWire) => ({
  PrimaryContact: {
    ...viggo,
    Passes: [
      seasonCard(
        {
          VisualId: '400700009110',
          PaymentMethodId: contentId('payment-card-of-viggo'),
          ...subscription(),
        },
        viggo,
      ),
    ],
  },
});

/** A card of a kind that ends. */
export const cardsOfKaj = (kaj: ContactWire) => ({
  PrimaryContact: {
    ...kaj,
    Passes: [
      seasonCard(
        {
          VisualId: '400700008552',
          Kind: 'MDK',
          ValidUntil: inDays(25),
        },
        kaj,
      ),
    ],
  },
});

/** Own cards, a child’s and a friend’s card, and two without a holder. */
export function cardsOfSigne(signe: ContactWire) {
  const own = [
    seasonCard(
      {
        VisualId: '400700006128',
        PaymentMethodId: cardOfSigne.Id,
        ...subscription(),
      },
      signe,
    ),
    seasonCard(
      {
        VisualId: '400700005236',
        Kind: 'GC',
        AppliedEntitlements: ['2001'],
        ShowEntitlementUpgrade: true,
        MembershipDetails: { RecommendedActionSale: 3, RecommendedActionFunctional: [2] },
      },
      signe,
    ),
  ];
  const expired = seasonCard(
    {
      VisualId: '400700004344',
      Kind: 'SC',
      ValidUntil: inDays(-20),
    },
    child,
  );
  const added = [
    newCard({ VisualId: '400700003452' }),
    newCard({
      VisualId: '400700002560',
      Kind: 'SC',
      IsGiftcard: true,
      MembershipDetails: { AgeLimits: { Minimum: 0, Maximum: 12 } },
    }),
    seasonCard({
      ...friend,
      VisualId: '400700001668',
      Kind: 'KVR',
      MembershipDetails: { HasPhoto: false, RecommendedActionFunctional: [0] },
    }),
  ];
  return {
    PrimaryContact: { ...signe, Passes: own, Tickets: ticketsOfSigne() },
    Contacts: [{ ...child, Passes: [expired] }],
    AddedPasses: added,
    PaymentMethods: [cardOfSigne],
  };
}
