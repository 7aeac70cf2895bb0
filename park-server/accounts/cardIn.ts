import { passRowOf } from '../content/passInfo';
import type { ContactWire, ProfilePassWire } from '../parkRecords';
import { parkDay, parkTime, readServerDate, serverDate } from '../parkTime';
import type { Both, Language } from '../parkTypes';
import { seasonCardRows } from '../shop/seasonCardRows';
import { priceText } from '../wording';

/** The states of a subscription. */
const states: readonly Both[] = [
  { da: 'Aktivt', en: 'Active' },
  { da: 'Opsagt', en: 'Cancelled' },
  { da: 'Betalingen gik ikke igennem', en: 'The payment failed' },
];
const aMonth: Both = { da: 'om måneden', en: 'a month' };

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A date as it is written on cards. */
function cardDate(date: string | undefined) {
  if (!date) return undefined;
  const { year, month, day } = parkDay(readServerDate(date));
  return `${twoDigits(day)}.${twoDigits(month)}.${year}`;
}

const limitsOf = ({ Kind, MembershipDetails }: ProfilePassWire) =>
  MembershipDetails?.AgeLimits ?? passRowOf(Kind)?.ages ?? { Minimum: 0, Maximum: 120 };

/** Why somebody with this birthday may not hold the card. */
export function ageFault(
  card: ProfilePassWire,
  birthday: ContactWire['BirthDateValuesValues'],
  now: number,
): 'tooYoung' | 'tooOld' | undefined {
  const { Minimum = 0, Maximum = 120 } = limitsOf(card);
  const { Year, Month, Day } =
    typeof birthday === 'object' ? birthday : { Year: NaN, Month: 1, Day: 1 };
  const today = parkDay(now);
  const isBefore = today.month < Month || (today.month === Month && today.day < Day);
  const age = today.year - Year - (isBefore ? 1 : 0);
  // Without a birthday, only cards for everybody are possible.
  if (Minimum > 0 && !(age >= Minimum)) return 'tooYoung';
  return Maximum < 120 && !(age <= Maximum) ? 'tooOld' : undefined;
}

/** Notes about a card, by their numbers in the app. */
const NEEDS_HOLDER = 0;
const BEGINS_LATER = 1;

/** Whether the card can be used already, and whether its last day is over. */
export const hasBegun = ({ MembershipDetails }: ProfilePassWire, now: number) =>
  readServerDate(MembershipDetails?.ActiveFromDate ?? serverDate(0)) <= now;
export const hasEnded = ({ ValidUntil }: ProfilePassWire, now: number) =>
  ValidUntil !== undefined && parkTime(parkDay(readServerDate(ValidUntil), 1)) <= now;

/** A season card as a member's app gets it: with all that follows from its kind and its dates. */
export function cardIn(
  card: ProfilePassWire,
  member: ContactWire | undefined,
  language: Language,
  now: number,
): ProfilePassWire {
  const { ValidUntil, MembershipDetails: details = {} } = card;
  const kind = passRowOf(card.Kind);
  const isActive = hasBegun(card, now);
  const isExpired = hasEnded(card, now);
  const notes = isActive ? [] : [BEGINS_LATER];
  const price = seasonCardRows.find((row) => row.kind === card.Kind)?.monthly;
  return {
    ...card,
    KindType: kind?.kindType,
    PassType: kind?.title[language],
    AppBarcodeImageType: kind?.face,
    IsExpired: isExpired,
    IsValid: isActive && !isExpired,
    // Without the card, nobody could cancel its payments.
    CanRemove: !details.CanUnsubscribe,
    PriceDetails:
      price === undefined
        ? undefined
        : {
            Price: priceText(price, language),
            PriceDescription: `${priceText(price, language)} ${aMonth[language]}`,
          },
    MembershipDetails: {
      ...details,
      AgeLimits: limitsOf(card),
      CanAssignToSelf: !ageFault(card, member?.BirthDateValuesValues, now),
      ProductPromoImageUrl: `/media/${kind?.picture}.jpg`,
      RecommendedActionCardInfo: details.HasUser ? notes : [NEEDS_HOLDER],
      ShowActiveFromDate: !isActive,
      ActiveFromDate: cardDate(details.ActiveFromDate),
      ExpiryDateString: cardDate(ValidUntil),
      SubscriptionNextPayment: cardDate(details.SubscriptionNextPayment),
      SubscriptionStatus: states.find(({ da }) => da === details.SubscriptionStatus)?.[language],
      SubscriptionWouldTerminateAt: ValidUntil,
    },
  };
}
