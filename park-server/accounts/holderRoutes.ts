import type { ParkCall } from '../createPark';
import type { MembershipDetailsWire, ProfilePassWire } from '../parkRecords';
import { parkDay } from '../parkTime';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';

import { ageFault } from './cardIn';
import { changePass, findPass } from './changePass';
import { field, forMembers, refuse, refuseField, succeed, succeedWith } from './controllerAnswers';
import { setPermission, type Member } from './members';
import { newCard } from './seasonCards';

const reasons = {
  noCard: { da: 'Kortet findes ikke mere.', en: 'That card is no longer there.' },
  taken: { da: 'Kortet har allerede en ejer.', en: 'The card already belongs to somebody.' },
  notSame: { da: 'De to e-mails er ikke ens.', en: 'The two email addresses don’t match.' },
  tooOld: {
    da: 'Ejeren er for gammel til kortet.',
    en: 'The card holder is too old for the card.',
  },
  tooYoung: {
    da: 'Ejeren er for ung til kortet.',
    en: 'The card holder is too young for the card.',
  },
  noPhoto: { da: 'Fotoet kom ikke frem.', en: 'The photo did not arrive.' },
} satisfies Record<string, Both>;

type Change = (card: ProfilePassWire, call: ParkCall, member: Member) => ReturnType<Route>;

/** For requests about one of the member's cards. */
const withCard = (change: Change): Route =>
  forMembers((call, member) => {
    const number = field(call, 'PassOverviewVisualId') || field(call, 'VisualId');
    const card = findPass(member, number);
    return card ? change(card, call, member) : refuse(call, reasons.noCard);
  });

/** For requests that give a card to its holder. Another phone may have done that already. */
const withNewCard = (change: Change): Route =>
  withCard((card, call, member) =>
    card.MembershipDetails?.HasUser ? refuse(call, reasons.taken, 50) : change(card, call, member),
  );

const without = (list: number[] = [], done: number) => list.filter((action) => action !== done);

/** The numbers of the actions that a card can recommend. */
const SET_PHOTO = 0;
const SET_BIRTHDAY = 2;

/** The details of a card that has just got its holder, whose photo is missing. */
const held = (
  { MembershipDetails }: ProfilePassWire,
  ZipCode: MembershipDetailsWire['ZipCode'],
): MembershipDetailsWire => ({
  ...MembershipDetails,
  HasUser: true,
  ZipCode,
  RecommendedActionFunctional: [SET_PHOTO],
});

/** The number of a consent. */
const MEMBERSHIP_SERVICE = 3;

/** The app asks for this consent together with the holder. */
function keepConsent(call: ParkCall, member: Member) {
  const form = (call.body['Form'] ?? {}) as { PassOverviewPassServicePermission?: boolean };
  if (form.PassOverviewPassServicePermission) setPermission(member, MEMBERSHIP_SERVICE, true);
}

const readDay = (call: ParkCall) => {
  const day = parkDay(Date.parse(field(call, 'PassOverviewBirthday')));
  return { Year: day.year, Month: day.month, Day: day.day };
};

const controller = 'POST /MitVelora/MyVeloraCardsApp';

/**
 * Assigns season cards to their holders and sets photo and birthday. After an assignment the app has
 * to ask for the changed account.
 */
export const holderRoutes: Record<string, Route> = {
  [`${controller}/AssignCardToSelf`]: withNewCard((card, call, member) => {
    const { PrimaryContact: me } = member.profile;
    changePass(member, card.VisualId, () => ({
      ...card,
      ContactId: me?.Id,
      FirstName: me?.FirstName,
      LastName: me?.LastName,
      Email: me?.Email,
      BirthDate: me?.BirthDateValuesValues ?? undefined,
      MembershipDetails: held(card, me?.PostalCode),
    }));
    keepConsent(call, member);
    return succeed();
  }),
  [`${controller}/UploadPhotoToCard`]: withCard((card, call, member) => {
    if (!field(call, 'ImageUpload').startsWith('data:image/jpeg;base64,')) {
      return refuse(call, reasons.noPhoto);
    }
    const { RecommendedActionFunctional, ...details } = { ...card.MembershipDetails };
    changePass(member, card.VisualId, () => ({
      ...card,
      MembershipDetails: {
        ...details,
        HasPhoto: true,
        RecommendedActionFunctional: without(RecommendedActionFunctional, SET_PHOTO),
      },
    }));
    return succeedWith(call, member);
  }),
  [`${controller}/AssignCardToNoEmail`]: withNewCard((card, call, member) => {
    const birthday = readDay(call);
    const fault = ageFault(card, birthday, call.park.now());
    if (fault) return refuseField(call, 'PassOverviewBirthday', reasons[fault]);
    changePass(member, card.VisualId, () => ({
      ...card,
      FirstName: field(call, 'PassOverviewFirstName'),
      LastName: field(call, 'PassOverviewLastName'),
      BirthDate: birthday,
      MembershipDetails: held(card, field(call, 'PassOverviewZipCode')),
    }));
    keepConsent(call, member);
    return succeed();
  }),
  [`${controller}/AssignCardToEmail`]: withNewCard((card, call, member) => {
    const email = field(call, 'PassOverviewEmail');
    if (email !== field(call, 'PassOverviewRepeatEmail')) {
      return refuseField(call, 'PassOverviewRepeatEmail', reasons.notSame);
    }
    const subject = { da: 'Her er dit årskort', en: 'Here is your season card' }[call.language];
    call.park.mails.send({
      to: email,
      // Who has an account with another address can add the card by its number.
      subject: `${subject}: ${card.VisualId}`,
      link: `${call.origin}/mit-velora`,
    });
    const { accounts, now } = call.park;
    if (accounts.find(email) === member) return succeed();
    const { MembershipDetails: details = {}, PaymentMethodId, ...plain } = card;
    const { ActiveFromDate, UserIsSubscriber, AgeLimits } = details;
    const kept = {
      ...card,
      FirstName: email.split('@')[0],
      Email: email,
      MembershipDetails: { ...details, HasUser: true, ShowImageStatus: false },
    };
    // Whoever pays for the card keeps it, too, to be able to cancel the payments.
    changePass(member, card.VisualId, () => (PaymentMethodId ? kept : undefined));
    // Not `ShowExpiryDateOngoing`, because the payer may cancel the card later.
    const sent = { ActiveFromDate, UserIsSubscriber, AgeLimits };
    accounts.keepCard(newCard(now(), { ...plain, MembershipDetails: sent }), email);
    return succeed();
  }),
  [`${controller}/UpdateMembershipBirthdate`]: withCard((card, call, member) => {
    const { RecommendedActionFunctional, ...details } = { ...card.MembershipDetails };
    changePass(member, card.VisualId, () => ({
      ...card,
      BirthDate: readDay(call),
      MembershipDetails: {
        ...details,
        RecommendedActionFunctional: without(RecommendedActionFunctional, SET_BIRTHDAY),
      },
    }));
    return succeedWith(call, member);
  }),
};
