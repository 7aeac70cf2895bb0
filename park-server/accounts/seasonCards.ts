/*
 * Builds season cards and the sets of cards that the first members own. `seasonCard` lays
 * defaults, holder and row over one another, and `newCard` uses it for cards without a holder.
 * `subscription` and `renewal` supply the fields of a paid card. The `cardsOf…` functions return
 * parts of a profile, which `firstMembers` spreads over a new member. Validity and payment dates
 * count from `now`, so the cards keep their states whenever a park is created. Assigning and
 * paying for cards also use these builders, so changes reach more than the first members.
 */
import { contentId } from '../content/contentId';
import type { ContactWire, MembershipDetailsWire, ProfilePassWire } from '../parkRecords';
import { parkDay, parkTime, serverDate, serverDay } from '../parkTime';
import { mobilePay, paymentCardId } from '../shop/savedCards';

import { ticketsOfSigne } from './tickets';

/** The same day of another month. */
function inMonths(from: number, months: number) {
  // The month may leave the range of a year: month 3 with 12 more gives 15, and with -5 it gives
  // -2. `parkTime` has to carry that over into the year.
  const { year, month, day } = parkDay(from);
  return parkTime({ year, month: month + months, day });
}

/**
 * Defaults of a card that is in use. Cards share the one empty list in here unless their row
 * brings its own, so replace `RecommendedActionFunctional`, as `setPayment` does, and never push
 * to it.
 */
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

/**
 * Only `VisualId` is required, because the address of the barcode image is built from it. The
 * other fields replace defaults.
 */
type CardRow = Partial<ProfilePassWire> & { VisualId: string };

/** A complete card with a holder. `cardIn` adds what follows from its kind and its dates. */
export const seasonCard = (
  now: number,
  { MembershipDetails, ...card }: CardRow,
  holder?: ContactWire,
): ProfilePassWire => ({
  Kind: 'VC',
  ImageUrl: `/media/barcodes/${card.VisualId}.png`,
  ValidUntil: serverDay(now, 200),
  ContactId: holder?.Id,
  FirstName: holder?.FirstName,
  LastName: holder?.LastName,
  Email: holder?.Email,
  BirthDate: holder?.BirthDateValuesValues ?? undefined,
  ...card,
  MembershipDetails: { ...details, ...MembershipDetails },
});

/** A card without a holder. */
export const newCard = (now: number, card: CardRow): ProfilePassWire =>
  seasonCard(now, {
    ...card,
    MembershipDetails: { HasUser: false, HasPhoto: false, ...card.MembershipDetails },
  });

/**
 * Serves both as the holder of a card and as a contact of Signe, so the card's `ContactId` matches
 * the contact's `Id`.
 */
const child: ContactWire = {
  Id: contentId('contact-alma'),
  FirstName: 'Alma',
  LastName: 'Dam',
  BirthDateValuesValues: { Year: 2016, Month: 8, Day: 24 },
};

/**
 * Not a contact, so there is no `Id`. The names are spread into the row instead of passing a
 * holder, and `ContactId` stays undefined.
 */
const friend = { FirstName: 'Ingolf', LastName: 'Dam', Email: 'ingolf@velora.test' };

/** Two cards that can be upgraded. */
export const cardsOfVera = (vera: ContactWire, now: number) => ({
  PrimaryContact: {
    ...vera,
    Passes: [
      seasonCard(
        now,
        { VisualId: '400700007112', MembershipDetails: { RecommendedActionSale: 1 } },
        vera,
      ),
      seasonCard(
        now,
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
export const subscription = (now: number, start = inMonths(now, -5), monthsPaid = 1) => ({
  ValidUntil: serverDate(inMonths(start, 12)),
  MembershipDetails: {
    ...renewal(true),
    ShowPaymentType: true,
    SubscriptionNextPayment: serverDate(inMonths(now, monthsPaid)),
    UserIsSubscriber: true,
    CanHaveMobilePaySubscription: true,
    ActiveFromDate: serverDate(start),
  } satisfies MembershipDetailsWire,
});

/**
 * The id depends on the first name alone, so each child needs a different one.
 */
const childOfBente = (FirstName: string, Year: number): ContactWire => ({
  Id: contentId(`contact-${FirstName}`),
  FirstName,
  LastName: 'Krag',
  BirthDateValuesValues: { Year, Month: 5, Day: 17 },
});

/** Subscriptions in every state, and a card that only people from 65 may hold. */
export function cardsOfBente(bente: ContactWire, now: number) {
  const [nanna, villads] = [childOfBente('Nanna', 2014), childOfBente('Villads', 2011)];
  // With the defaults on 10 June, this started on 10 January, is valid until 10 January of the
  // next year and has its next payment on 10 July.
  const plain = subscription(now);
  // `MembershipDetails` has to spread the plain details again, because the row's own object
  // replaces the one from `...plain` as a whole.
  const paidInApp = seasonCard(
    now,
    {
      ...plain,
      VisualId: '400700008113',
      PaymentMethodId: mobilePay.Id,
      MembershipDetails: { ...plain.MembershipDetails, PaymentIsMobilePay: true },
    },
    bente,
  );
  // `renewal(false)` must come last to override the `renewal(true)` within the plain details. The
  // card stays valid until its year is over, but can be resumed.
  const cancelled = seasonCard(
    now,
    {
      ...plain,
      VisualId: '400700008225',
      IsCancelled: true,
      PaymentMethodId: paymentCardId('of-bente'),
      MembershipDetails: { ...plain.MembershipDetails, ...renewal(false) },
    },
    nanna,
  );
  // The 1 is the action that `setPayment` removes once a new payment is set. It also puts
  // `RecommendedActionSale` back to 0, and its `renewal` restores the status and the next payment
  // date.
  const unpaid = seasonCard(
    now,
    {
      ...plain,
      VisualId: '400700008337',
      PaymentMethodId: paymentCardId('second-of-bente'),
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
  // Valid from day 30 to day 395, which is 365 days after its start. The holder is no contact of
  // Bente, so the names stand in the row.
  const startsLater = seasonCard(now, {
    ...{ FirstName: 'Jens-Christian', LastName: 'Krag-Mortensen', Email: 'jc@velora.test' },
    VisualId: '400700008664',
    Kind: 'SC',
    ValidUntil: serverDay(now, 395),
    MembershipDetails: { ActiveFromDate: serverDay(now, 30) },
  });
  // These lists replace the empty ones from `newMember`. Cards of the member and of contacts hang
  // on their people, while the rest go into `AddedPasses`.
  return {
    PrimaryContact: { ...bente, Passes: [paidInApp] },
    Contacts: [
      { ...nanna, Passes: [cancelled] },
      { ...villads, Passes: [unpaid] },
    ],
    AddedPasses: [startsLater, newCard(now, { VisualId: '400700008449', Kind: 'SEN' })],
  };
}

/**
 * The row has no details of its own, so `subscription` can be spread whole and brings both
 * `ValidUntil` and `MembershipDetails`.
 */
export const cardsOfViggo = (viggo: ContactWire, now: number) => ({
  PrimaryContact: {
    ...viggo,
    Passes: [
      seasonCard(
        now,
        {
          VisualId: '400700009110',
          PaymentMethodId: paymentCardId('of-viggo'),
          ...subscription(now),
        },
        viggo,
      ),
    ],
  },
});

/** A card of a kind that ends. */
export const cardsOfKaj = (kaj: ContactWire, now: number) => ({
  PrimaryContact: {
    ...kaj,
    Passes: [
      seasonCard(
        now,
        {
          VisualId: '400700008552',
          Kind: 'MDK',
          ValidUntil: serverDay(now, 25),
        },
        kaj,
      ),
    ],
  },
});

/** Own cards, a child’s and a friend’s card, and two without a holder. */
export function cardsOfSigne(signe: ContactWire, now: number) {
  // The first card is a running subscription. The second recommends action 2, which
  // `UpdateMembershipBirthdate` takes off the list when it sets the birthday.
  const own = [
    seasonCard(
      now,
      {
        VisualId: '400700006128',
        PaymentMethodId: paymentCardId('of-signe'),
        ...subscription(now),
      },
      signe,
    ),
    seasonCard(
      now,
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
  // The negative number puts the last day 20 days before `now`, in place of the default of 200
  // days ahead.
  const expired = seasonCard(
    now,
    {
      VisualId: '400700004344',
      Kind: 'SC',
      ValidUntil: serverDay(now, -20),
    },
    child,
  );
  // The first two have `HasUser: false`, so they can still be assigned, the gift card only within
  // its limits of 0 to 12. The friend's card has a holder but no photo, and recommends action 0
  // until `UploadPhotoToCard` removes it.
  const added = [
    newCard(now, { VisualId: '400700003452' }),
    newCard(now, {
      VisualId: '400700002560',
      Kind: 'SC',
      IsGiftcard: true,
      MembershipDetails: { AgeLimits: { Minimum: 0, Maximum: 12 } },
    }),
    seasonCard(now, {
      ...friend,
      VisualId: '400700001668',
      Kind: 'KVR',
      MembershipDetails: { HasPhoto: false, RecommendedActionFunctional: [0] },
    }),
  ];
  return {
    PrimaryContact: { ...signe, Passes: own, Tickets: ticketsOfSigne(now) },
    Contacts: [{ ...child, Passes: [expired] }],
    AddedPasses: added,
  };
}
