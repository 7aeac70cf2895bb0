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

const paymentCard: PaymentMethodWire = {
  Id: contentId('payment-card-of-signe'),
  MaskedPan: '**** 4321',
  TypeName: 'Visa',
  MaskedPanWithType: 'Visa **** 4321',
  IsRemovable: true,
};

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

/** One card for each state that a season card can be in. */
export function cardsOfSigne(signe: ContactWire) {
  const own = [
    seasonCard(
      {
        VisualId: '400700006128',
        PaymentMethodId: paymentCard.Id,
        PriceDetails: { Price: '39' },
        MembershipDetails: {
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
        },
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
    PaymentMethods: [paymentCard],
  };
}
