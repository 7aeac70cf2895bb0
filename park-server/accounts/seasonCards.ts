import { contentId } from '../content/contentId';
import type {
  ContactWire,
  MembershipDetailsWire,
  PaymentMethodWire,
  ProfilePassWire,
} from '../parkRecords';
import { parkDay, parkTime, serverDate } from '../parkTime';

import { ticketsOfSigne } from './tickets';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** The date a number of days from today, as it is written on cards. */
function dayText(days: number) {
  const { year, month, day } = parkDay(Date.now(), days);
  return `${twoDigits(day)}.${twoDigits(month)}.${year}`;
}

const details: MembershipDetailsWire = {
  HasUser: true,
  HasPhoto: true,
  RecommendedActionSale: 0,
  RecommendedActionFunctional: [],
  RecommendedActionCardInfo: [],
  ShowEmail: true,
  ShowZipCode: true,
  ShowBirthDate: true,
  ShowExpiryDate: true,
  ShowImageStatus: true,
  ZipCode: '4700',
  AgeLimits: { Minimum: 0, Maximum: 120 },
};

/** The pictures of the kinds of card. */
const promoPictures: Partial<Record<string, string>> = {
  SilverCard: 'card-silver',
  GoldCard: 'card-gold',
  VipCard: 'card-black',
};

type CardRow = Partial<ProfilePassWire> & { VisualId: string };

/** A complete card with a holder. */
export const seasonCard = (
  { MembershipDetails, ...card }: CardRow,
  holder?: ContactWire,
): ProfilePassWire => ({
  Kind: 'VC',
  KindType: 'VeloraCard',
  PassType: 'Velorakort',
  AppBarcodeImageType: 'topPassBgGreen',
  CanRemove: true,
  IsValid: true,
  IsExpired: false,
  ImageUrl: `/media/barcodes/${card.VisualId}.png`,
  ValidUntil: serverDate(parkTime(parkDay(Date.now(), 200))),
  ContactId: holder?.Id,
  FirstName: holder?.FirstName,
  LastName: holder?.LastName,
  Email: holder?.Email,
  BirthDate: holder?.BirthDateValuesValues ?? undefined,
  ...card,
  MembershipDetails: {
    ...details,
    ExpiryDateString: dayText(200),
    ProductPromoImageUrl: `/media/${promoPictures[card.KindType ?? ''] ?? 'card-green'}.jpg`,
    ...MembershipDetails,
  },
});

/** A card without a holder. */
export const newCard = (card: CardRow): ProfilePassWire =>
  seasonCard({
    ...card,
    MembershipDetails: {
      HasUser: false,
      HasPhoto: false,
      RecommendedActionCardInfo: [0],
      ...card.MembershipDetails,
    },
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
          KindType: 'SilverCard',
          PassType: 'Sølvkort',
          AppBarcodeImageType: 'topPassBgSilver',
          MembershipDetails: { RecommendedActionSale: 2 },
        },
        vera,
      ),
    ],
  },
});

/** The details of a card that renews itself every month. */
const subscription = (): MembershipDetailsWire => ({
  ShowPaymentType: true,
  ShowNextPaymentDate: true,
  ShowExpiryDateOngoing: true,
  SubscriptionStatus: 'Aktivt',
  SubscriptionNextPayment: dayText(12),
  UserIsSubscriber: true,
  CanUnsubscribe: true,
  CanChangePaymentMethod: true,
  CanHaveMobilePaySubscription: true,
  ActiveFromDate: dayText(-165),
  SubscriptionWouldTerminateAt: serverDate(parkTime(parkDay(Date.now(), 90))),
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
  const plain = { PriceDetails: { Price: '39' } };
  const paidInApp = seasonCard(
    {
      ...plain,
      VisualId: '400700008113',
      PaymentMethodId: mobilePay.Id,
      MembershipDetails: { ...subscription(), PaymentIsMobilePay: true },
    },
    bente,
  );
  const cancelled = seasonCard(
    {
      ...plain,
      VisualId: '400700008225',
      IsCancelled: true,
      PaymentMethodId: cardOfBente.Id,
      MembershipDetails: {
        ...subscription(),
        ShowNextPaymentDate: false,
        ShowExpiryDateOngoing: false,
        ExpiryDateString: dayText(40),
        SubscriptionStatus: 'Opsagt',
        CanUnsubscribe: false,
        CanResubscribe: true,
        CanChangePaymentMethod: false,
        SubscriptionWouldTerminateAt: serverDate(parkTime(parkDay(Date.now(), 40))),
      },
    },
    nanna,
  );
  const unpaid = seasonCard(
    {
      ...plain,
      VisualId: '400700008337',
      PaymentMethodId: secondCardOfBente.Id,
      MembershipDetails: {
        ...subscription(),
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
    KindType: 'SilverCard',
    PassType: 'Sølvkort',
    AppBarcodeImageType: 'topPassBgSilver',
    MembershipDetails: {
      ShowActiveFromDate: true,
      ActiveFromDate: dayText(30),
      ExpiryDateString: dayText(395),
      RecommendedActionCardInfo: [1],
    },
  });
  return {
    PrimaryContact: { ...bente, Passes: [paidInApp] },
    Contacts: [
      { ...nanna, Passes: [cancelled] },
      { ...villads, Passes: [unpaid] },
    ],
    AddedPasses: [
      startsLater,
      newCard({
        VisualId: '400700008449',
        Kind: 'SEN',
        PassType: 'Seniorkort',
        MembershipDetails: { CanAssignToSelf: false, AgeLimits: { Minimum: 65, Maximum: 120 } },
      }),
    ],
    PaymentMethods: [cardOfBente, secondCardOfBente, mobilePay],
  };
}

/** A card of a kind that ends. */
export const cardsOfKaj = (kaj: ContactWire) => ({
  PrimaryContact: {
    ...kaj,
    Passes: [
      seasonCard(
        {
          VisualId: '400700008552',
          Kind: 'MDK',
          PassType: 'Månedskort',
          MembershipDetails: { ExpiryDateString: dayText(25) },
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
        PriceDetails: { Price: '39' },
        MembershipDetails: subscription(),
      },
      signe,
    ),
    seasonCard(
      {
        VisualId: '400700005236',
        Kind: 'GC',
        KindType: 'GoldCard',
        PassType: 'Guldkort',
        AppBarcodeImageType: 'topPassBgGold',
        AppliedEntitlements: ['2001'],
        ShowEntitlementUpgrade: true,
        PriceDetails: { Price: '129' },
        MembershipDetails: { RecommendedActionSale: 3, RecommendedActionFunctional: [2] },
      },
      signe,
    ),
  ];
  const expired = seasonCard(
    {
      VisualId: '400700004344',
      Kind: 'SC',
      KindType: 'SilverCard',
      PassType: 'Sølvkort',
      AppBarcodeImageType: 'topPassBgSilver',
      IsExpired: true,
      IsValid: false,
      ValidUntil: serverDate(parkTime(parkDay(Date.now(), -20))),
      MembershipDetails: { ExpiryDateString: dayText(-20) },
    },
    child,
  );
  const added = [
    newCard({ VisualId: '400700003452', MembershipDetails: { CanAssignToSelf: true } }),
    newCard({
      VisualId: '400700002560',
      Kind: 'SC',
      KindType: 'SilverCard',
      PassType: 'Sølvkort',
      IsGiftcard: true,
      MembershipDetails: { CanAssignToSelf: false, AgeLimits: { Minimum: 0, Maximum: 12 } },
    }),
    seasonCard({
      ...friend,
      VisualId: '400700001668',
      Kind: 'KVR',
      KindType: 'VipCard',
      PassType: 'Vennekort',
      AppBarcodeImageType: 'topPassBgBlackGold',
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
