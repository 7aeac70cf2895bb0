import type {
  AddPaymentReplyWire,
  AddPaymentWire,
  SavedCardsWire,
} from '../../src/features/seasonCards/payment/membershipPaymentWire';
import type { ParkCall } from '../createPark';
import type { Both } from '../parkTypes';
import type { Route } from '../routes';
import { saveCard } from '../shop/savedCards';

import { changePass, findPass, passesOf } from './changePass';
import { forMembers, refuse, succeed, succeedWith } from './controllerAnswers';
import type { Member } from './members';
import { renewal } from './seasonCards';
import { setPayment } from './setPayment';

const reasons = {
  unknownCard: { da: 'Årskortet findes ikke mere.', en: 'That season card is no longer there.' },
  neededCard: {
    da: 'Kortet betaler for et årskort. Skift betaling der først.',
    en: 'This card pays for a season card. Change the payment there first.',
  },
} satisfies Record<string, Both>;

/** The card that new members type on the payment page. */
const TYPED_CARD = '9010';

/** The saved payment cards. One that pays for a season card cannot be removed. */
const savedCardsOf = (member: Member) =>
  member.savedCards.map((card) => ({
    ...card,
    IsRemovable: !passesOf(member).some(({ PaymentMethodId }) => PaymentMethodId === card.Id),
  }));

const answerCards = (_: ParkCall, member: Member) => {
  const reply: SavedCardsWire = { CreditCards: savedCardsOf(member) };
  return succeed(reply);
};

const wantedCard = ({ body }: ParkCall) =>
  String((body as AddPaymentWire).Memberships?.[0]?.VisualId);

/** Starts a payment of 0 kr., after which the season card has a new payment card or agreement. */
function startPayment(call: ParkCall, member: Member, isAgreement: boolean) {
  const { park, origin, language } = call;
  const visualId = wantedCard(call);
  const basket = park.baskets.open();
  basket.deliver = () => {
    const paymentId = isAgreement ? undefined : saveCard(member, TYPED_CARD).Id;
    setPayment(member, visualId, park.now(), paymentId);
    return {};
  };
  const { id } = park.orders.start({ basket, buyer: member, language });
  const page = isAgreement ? 'payment-agreement' : 'payment';
  const reply: AddPaymentReplyWire = {
    RedirectUrl: `${origin}/pages/${page}?id=${id}&language=${language}`,
    EncryptedId: basket.id,
  };
  return succeed(reply);
}

const account = 'POST /MitVelora/AccountApp';
const controller = 'POST /MitVelora/MitVeloraPassApp';

const forPass = (route: (call: ParkCall, member: Member) => ReturnType<Route>) =>
  forMembers((call, member) => {
    const visualId = String(call.body['VisualId'] ?? wantedCard(call));
    return findPass(member, visualId) ? route(call, member) : refuse(call, reasons.unknownCard);
  });

/** Cancels or resumes a subscription. */
const setEnd = (isEnding: boolean) =>
  forPass((call, member) => {
    changePass(member, String(call.body['VisualId']), (pass) => ({
      ...pass,
      MembershipDetails: { ...pass.MembershipDetails, ...renewal(!isEnding) },
    }));
    return succeedWith(call, member);
  });

/** Payments of season cards, and saved payment cards. */
export const subscriptionRoutes: Record<string, Route> = {
  [`${account}/GetSavedCreditCards`]: forMembers(answerCards),
  [`${account}/RemoveSavedCreditCard`]: forMembers((call, member) => {
    const card = savedCardsOf(member).find(({ Id }) => Id === call.body['CardId']);
    if (card && !card.IsRemovable) return refuse(call, reasons.neededCard);
    member.savedCards = member.savedCards.filter(({ Id }) => Id !== card?.Id);
    return answerCards(call, member);
  }),
  [`${controller}/AddPaymentToMembership`]: forPass((call, member) => {
    const { PaymentId, CreateNewPayment } = call.body as AddPaymentWire;
    if (CreateNewPayment) return startPayment(call, member, false);
    setPayment(member, wantedCard(call), call.park.now(), PaymentId);
    return succeed();
  }),
  [`${controller}/AddMobilePayToMembership`]: forPass((call, member) =>
    startPayment(call, member, true),
  ),
  [`${controller}/RemovePaymentFromMembership`]: setEnd(true),
  [`${controller}/ResumeSubscription`]: setEnd(false),
};
