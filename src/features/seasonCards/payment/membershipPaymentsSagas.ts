/*
 * Carries out the payment actions of season cards: loading and removing saved cards, cancelling,
 * resuming and paying. Changes go through helpers that take a check on the store, so a change
 * whose answer was lost can still be recognised from the account. A saved card is charged at once
 * and ends in a receipt; a new card or MobilePay first gets an address from the server and then
 * opens a payment page. The season card concerned comes from the payment slice, except where the
 * action names it.
 */
import { call, put } from 'typed-redux-saga';

import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { hideSpinners } from '@/core/sagas/spinnersSlice';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { ProfilePass } from '@/features/member/profile/assembleProfile';
import { changeAccount } from '@/features/member/profile/changeAccount';
import { hasMembershipServicePermission } from '@/features/member/profile/profilePredicates';
import { veloraCardByIdSelector } from '@/features/passes/cards/cardSelectors';
import {
  RecommendedActionsConfigFunctional,
  RecommendedActionsConfigSale,
} from '@/features/passes/recommendedActions/recommendedActionConfigs';
import { keepOpenPayment } from '@/features/shop/openPayments/keepOpenPayment';
import { PaymentMethod, PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setPaymentUrl,
  setPaymentUrlPaymentType,
  setPurchaseContext,
  setPurchasePaymentMethod,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { watchScreen } from '@/navigation/watchScreen';
import { changeOnServer } from '@/server/requests/changeOnServer';
import type { Parameters } from '@/server/requests/serverApi';
import { loadRecord } from '@/server/requests/serverRecord';
import { askController, explainFailure } from '@/server/requests/serverRequests';

import type { MembershipSavedCreditCard } from './assembleSavedCards';
import type {
  cancelVeloraCardRequest,
  getSavedCreditCardsRequest,
  membershipUseExistingCreditCardRequest,
  removeCreditCardRequest,
  resumeSubscriptionRequest,
  startAddMobilePaySubscriptionRequest,
  startAddNewCreditCardRequest,
} from './membershipPaymentActions';
import {
  MEMBERSHIP_PAYMENT_CONTEXT,
  membershipPaymentBasketIdSet,
  membershipPaymentCreditCardsSet,
  membershipPaymentSelectors,
} from './membershipPaymentSlice';
import type { AddPaymentReplyWire, AddPaymentWire, SavedCardsWire } from './membershipPaymentWire';
import { savedCardsRecord, type SavedCardsReply } from './savedCardsRecord';
import { showAddPaymentReceipt, trackAddedPayment } from './showAddPaymentReceipt';

/**
 * The path that the season card requests share, not a list of cards.
 */
const cards = '/MitVelora/MitVeloraPassApp';

function* getSavedCreditCards({ redirect }: ReturnType<typeof getSavedCreditCardsRequest>) {
  // The record puts the cards in the store; what is left here is to explain a failure or to open
  // the payment sheet. A failed load opens no sheet.
  const answer = yield* call(loadRecord, savedCardsRecord);
  if (!answer.ok) yield* call(explainFailure, answer);
  else if (redirect) yield* put(appLinkRequest(shopScenes.getAppShopPayingScene(true)));
}

function* removeCreditCard({ cardId }: ReturnType<typeof removeCreditCardRequest>) {
  // Started before the request, to know afterwards whether the member is still on this screen.
  // Otherwise `popRequest` could close one that was opened in the meantime.
  const isStillOpen = watchScreen();
  const isSaved = ({ id }: MembershipSavedCreditCard) => id === cardId;
  const { ok } = yield* changeOnServer<SavedCardsWire, SavedCardsReply>(
    '/MitVelora/AccountApp/RemoveSavedCreditCard',
    { CardId: cardId },
    {
      record: savedCardsRecord,
      // Also true when no cards are loaded, since the list then holds no such card.
      isDone: (state) => !membershipPaymentSelectors.cards(state)?.some(isSaved),
      *keep(reply) {
        // A list from the server replaces the stored one. Without it the card is taken out
        // locally: of a, b and c, removing b leaves a and c.
        if (reply?.CreditCards) return yield* call(savedCardsRecord.keep, reply);
        const known = yield* appSelect(membershipPaymentSelectors.cards);
        const others = known?.filter((card) => !isSaved(card)) ?? [];
        yield* put(membershipPaymentCreditCardsSet(others));
        return true;
      },
    },
  );
  if (ok && isStillOpen()) yield* put(popRequest());
}

type PassDetails = ProfilePass['details'];
type PassCheck = (pass: ProfilePass) => boolean;

/**
 * Gives a check for one season card. It is false while the profile has no passes or lacks the
 * card, so missing data never counts as a change that worked.
 */
const accountShows = (visualId: string, isChanged: PassCheck) => (state: AppState) =>
  mitVeloraSelector.passes(state)?.some((pass) => pass.visualId === visualId && isChanged(pass)) ??
  false;

/** Whether the card asks for another payment method, for example because a payment has failed. */
const needsPayment = ({ recommendedActionSale, recommendedActionFunctional }: PassDetails) =>
  [
    RecommendedActionsConfigSale[recommendedActionSale ?? 0],
    ...recommendedActionFunctional.map((id) => RecommendedActionsConfigFunctional[id]),
  ].some((config) => config?.action === 'SET_PAYMENT');

/** Changes how a season card is paid. Returns whether that worked. */
function* changeCard(name: string, visualId: string, data: Parameters, isChanged: PassCheck) {
  // The check looks at the account itself, so it must describe a state that did not hold before
  // the request; otherwise a lost request would look like a success.
  const isDone = accountShows(visualId, isChanged);
  return (yield* changeAccount(`${cards}/${name}`, data, isDone)).ok;
}

function* cancelVeloraCard({
  visualId,
  reason,
  comment,
}: ReturnType<typeof cancelVeloraCardRequest>) {
  const isStillOpen = watchScreen();
  // Read before the change, because the kind of the card is needed for tracking after it.
  const card = yield* appSelect(veloraCardByIdSelector(visualId));
  const data = { VisualId: visualId, Reason: reason, Comment: comment };
  const isCancelled: PassCheck = ({ details }) => !details.canUnsubscribe;
  // A failed cancellation neither closes the screen nor is tracked.
  if (!(yield* call(changeCard, 'RemovePaymentFromMembership', visualId, data, isCancelled)))
    return;
  if (isStillOpen()) yield* put(popRequest());
  trackingServices.trackRemoveSubscription(card?.kind, reason);
}

function* resumeSubscription({ visualId }: ReturnType<typeof resumeSubscriptionRequest>) {
  const isStillOpen = watchScreen();
  // The sign of success is that the card can no longer be resumed, the opposite of what a
  // cancelled one shows.
  const isRunning: PassCheck = ({ details }) => !details.canResubscribe;
  const data = { VisualId: visualId };
  const isDone = yield* call(changeCard, 'ResumeSubscription', visualId, data, isRunning);
  if (isDone && isStillOpen()) yield* put(popRequest());
}

/** Who only changes the card is not asked about messages, and keeps the answer of the account. */
const mayWrite = (state: AppState) =>
  membershipPaymentSelectors.context(state) === MEMBERSHIP_PAYMENT_CONTEXT.CHANGE_PAYMENT
    ? hasMembershipServicePermission(mitVeloraSelector.profile(state))
    : membershipPaymentSelectors.newsletterAccepted(state);

/**
 * Read from the store when the request is built, so card, context and consent must be set before a
 * payment action is dispatched.
 */
const membershipsOf = (state: AppState): AddPaymentWire => ({
  Memberships: [
    { VisualId: membershipPaymentSelectors.visualId(state), Permission: mayWrite(state) },
  ],
});

/**
 * `data` is merged over the memberships, and `method` is stored both as the purchase's method and
 * as the type of the payment page.
 */
type Start = {
  name: string;
  data?: Partial<AddPaymentWire>;
  method: typeof PaymentMethod.CreditCard | typeof PaymentMethod.MobilePaySubscription;
};

/** Opens the page on which the member enters a card or makes an agreement. */
const startPayment = ({ name, data, method }: Start) =>
  function* () {
    // Returning a generator lets both payment methods share these steps while each keeps its own
    // settings.
    const memberships = yield* appSelect(membershipsOf);
    const answer = yield* askController<AddPaymentReplyWire>(`${cards}/${name}`, {
      ...memberships,
      ...data,
    });
    // Nothing has been stored yet, so after a failure the purchase state is as it was.
    if (!answer.ok) return;
    const { RedirectUrl, EncryptedId } = answer.data;
    // The page needs the address and the order needs the id. Checked before the first `put`, so
    // half a reply changes nothing; the error goes to the wrapper around the saga.
    if (!RedirectUrl || !EncryptedId) throw new Error('Start payment error');
    yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.ADD_CARD));
    yield* put(setPurchasePaymentMethod(method));
    // This id outlives a logout in the slice, so the payment on an open page can still be
    // completed.
    yield* put(membershipPaymentBasketIdSet(EncryptedId));
    // Kept before the page opens, so the payment is on record by the time the member can pay.
    yield* call(keepOpenPayment, method, RedirectUrl);
    yield* put(setPaymentUrlPaymentType(method));
    yield* put(setPaymentUrl(RedirectUrl));
    // Comes last: the page must find the new address and type, not those of an earlier payment.
    yield* put(appLinkRequest(shopScenes.getAppShopPayingWebviewScene(true)));
  };

function* useExistingCreditCard({
  paymentId,
  onError,
}: ReturnType<typeof membershipUseExistingCreditCardRequest>) {
  // Card and memberships are both read before the request, so the check concerns the card that was
  // sent even if another is selected while waiting.
  const visualId = yield* appSelect(membershipPaymentSelectors.visualId);
  const memberships = yield* appSelect(membershipsOf);
  const data = { ...memberships, PaymentId: paymentId, CreateNewPayment: false };
  // Not `canResubscribe`: whoever has cancelled the card can still pay what is due.
  const isPaidByCard: PassCheck = ({ paymentMethodId, isCancelled, details }) =>
    paymentMethodId === paymentId && !isCancelled && !needsPayment(details);
  // Declared outside the `try` so that `finally` can see it. It stays false when the change fails,
  // throws or is cancelled, and `onError` then runs once in each of these cases.
  let isDone = false;
  try {
    isDone = yield* call(changeCard, 'AddPaymentToMembership', visualId, data, isPaidByCard);
  } finally {
    if (!isDone) onError();
  }
  if (!isDone) return;
  yield* call(showAddPaymentReceipt);
  // Hidden before the tracking, which the saga waits for, so that the spinner does not cover the
  // receipt meanwhile.
  yield* put(hideSpinners());
  yield* call(trackAddedPayment);
}

/**
 * Sends no `PaymentId`, which makes the server open a page for a new card.
 */
const payWithNewCard = startPayment({
  name: 'AddPaymentToMembership',
  data: { CreateNewPayment: true },
  method: PaymentMethod.CreditCard,
});

const payWithMobilePay = startPayment({
  name: 'AddMobilePayToMembership',
  method: PaymentMethod.MobilePaySubscription,
});

/**
 * Each `takeLeading` blocks only its own action type: a second cancellation waits for nothing and
 * is dropped, but removing a card can run beside it.
 */
export const membershipPaymentsSagas: SagaGroup = () => [
  takeLatest(
    'GET_SAVED_CREDIT_CARDS',
    showSpinnerAndErrors(getSavedCreditCards, 'Failed to get saved credit cards'),
  ),
  // A second tap on any of these buttons does nothing.
  takeLeading(
    'REMOVE_CREDIT_CARD',
    showSpinnerAndErrors(removeCreditCard, 'Failed to remove card'),
  ),
  takeLeading(
    'CANCEL_VELORA_CARD',
    showSpinnerAndErrors(cancelVeloraCard, 'Failed to remove subscription'),
  ),
  takeLeading(
    'RESUME_VELORA_CARD',
    showSpinnerAndErrors(resumeSubscription, 'Failed to resume subscription'),
  ),
  takeLeading<ReturnType<typeof startAddNewCreditCardRequest>>(
    'START_ADD_NEW_CREDIT_CARD',
    showSpinnerAndErrors(payWithNewCard, 'Failed to start the card payment'),
  ),
  takeLeading<ReturnType<typeof startAddMobilePaySubscriptionRequest>>(
    'START_ADD_MOBILEPAY_SUBSCRIPTION',
    showSpinnerAndErrors(payWithMobilePay, 'Failed to start MobilePay'),
  ),
  takeLeading(
    'USE_EXISTING_CREDIT_CARD',
    showSpinnerAndErrors(useExistingCreditCard, 'Failed to pay with the saved card'),
  ),
];
