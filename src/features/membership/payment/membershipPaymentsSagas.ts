/*
 * Carries out what a member does with the payment of a season card: list and remove saved cards,
 * cancel or resume the subscription, and choose another way to pay. Changes the server can make at
 * once go through changeCard, which pairs the request with a test of what the account must show
 * afterwards. A new card or an agreement instead goes through startPayment, which stores the reply
 * in the purchase and payment slices and then opens the web page.
 */
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { keepAccount } from '@/features/account/profile/accountRecord';
import type { ProfilePass } from '@/features/account/profile/assembleProfile';
import { changeAccount } from '@/features/account/profile/changeAccount';
import {
  RecommendedActionsConfigFunctional,
  RecommendedActionsConfigSale,
} from '@/features/passes/recommendedActions/membershipActions';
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
import type { Parameters } from '@/server/requests/serverApi';
import { askController } from '@/server/requests/serverRequests';

import { assembleMembershipSavedCreditCards } from './assembleSavedCards';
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
  membershipPaymentBasketIdSet,
  membershipPaymentCreditCardsSet,
  membershipPaymentSelectors,
} from './membershipPaymentSlice';
import type {
  AddPaymentReplyWire,
  AddPaymentWire,
  SavedCardsWire,
  SubscriptionReplyWire,
} from './membershipPaymentWire';
import { showAddPaymentReceipt } from './showAddPaymentReceipt';

const account = '/MitVelora/AccountApp';
const cards = '/MitVelora/MitVeloraPassApp';

/** The server updates the account shortly after it has confirmed a change. */
const ACCOUNT_DELAY_MS = 500;

/**
 * This is the keep step that changeCard hands to changeAccount. A reply with a profile is kept at
 * once; only a reply without one waits first.
 */
function* keepSubscription(
  reply: SubscriptionReplyWire | null | undefined,
): SagaGenerator<boolean> {
  if (!reply?.Profile) yield* delay(ACCOUNT_DELAY_MS);
  return yield* call(keepAccount, reply);
}

function* getSavedCreditCards({ redirect }: ReturnType<typeof getSavedCreditCardsRequest>) {
  const answer = yield* askController<SavedCardsWire>(
    `${account}/GetSavedCreditCards`,
    {},
    { mayBeEmpty: true },
  );
  if (!answer.ok) return;
  const saved = assembleMembershipSavedCreditCards(answer.data?.CreditCards);
  yield* put(membershipPaymentCreditCardsSet(saved));
  // The cards are stored before the scene opens, so it has them from its first render.
  if (redirect) yield* put(appLinkRequest(shopScenes.getAppShopPayingScene(true)));
}

function* removeCreditCard({ cardId }: ReturnType<typeof removeCreditCardRequest>) {
  const answer = yield* askController<SavedCardsWire>(
    `${account}/RemoveSavedCreditCard`,
    { CardId: cardId },
    { mayBeEmpty: true },
  );
  if (!answer.ok) return;
  const remaining = answer.data?.CreditCards;
  const known = yield* appSelect(membershipPaymentSelectors.cards);
  // The server's list wins, even when it is empty. Without a list the removed card is taken out of
  // the known ones: with cards 1 and 2 stored, removing 1 leaves 2.
  yield* put(
    membershipPaymentCreditCardsSet(
      remaining
        ? assembleMembershipSavedCreditCards(remaining)
        : (known ?? []).filter(({ id }) => id !== cardId),
    ),
  );
  yield* put(popRequest());
}

type PassDetails = ProfilePass['details'];
type PassCheck = (pass: ProfilePass) => boolean;

/**
 * Builds a selector that is true once the pass with this visual id passes the check. Passes that
 * are not loaded, or a pass that is missing, give false, so absence never counts as a finished
 * change.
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
  const isDone = accountShows(visualId, isChanged);
  const keep = keepSubscription;
  return (yield* changeAccount(`${cards}/${name}`, data, isDone, { keep })).ok;
}

function* cancelVeloraCard({
  visualId,
  reason,
  comment,
}: ReturnType<typeof cancelVeloraCardRequest>) {
  const data = { VisualId: visualId, Reason: reason, Comment: comment };
  // A subscription that can no longer be cancelled is taken as cancelled.
  const isCancelled: PassCheck = ({ details }) => !details.canUnsubscribe;
  if (!(yield* call(changeCard, 'RemovePaymentFromMembership', visualId, data, isCancelled)))
    return;
  // Leaving the scene and tracking wait for success; after a refusal the member stays where they
  // are and nothing is reported.
  yield* put(popRequest());
  trackingServices.trackRemoveSubscription(visualId, reason);
}

function* resumeSubscription({ visualId }: ReturnType<typeof resumeSubscriptionRequest>) {
  // The reverse of cancelling: the card is running again once the account no longer offers to
  // resume it.
  const isRunning: PassCheck = ({ details }) => !details.canResubscribe;
  const data = { VisualId: visualId };
  if (yield* call(changeCard, 'ResumeSubscription', visualId, data, isRunning)) {
    yield* put(popRequest());
  }
}

/**
 * Every request that sets a payment method starts from this list of one card, which also carries
 * the member's newsletter answer.
 */
const membershipsOf = (state: AppState): AddPaymentWire => ({
  Memberships: [
    {
      VisualId: membershipPaymentSelectors.visualId(state),
      Permission: membershipPaymentSelectors.newsletterAccepted(state),
    },
  ],
});

type Start = {
  name: string;
  data?: Partial<AddPaymentWire>;
  method: typeof PaymentMethod.CreditCard | typeof PaymentMethod.MobilePaySubscription;
};

/** Opens the page on which the member enters a card or makes an agreement. */
const startPayment = ({ name, data, method }: Start) =>
  function* () {
    const memberships = yield* appSelect(membershipsOf);
    const answer = yield* askController<AddPaymentReplyWire>(`${cards}/${name}`, {
      ...memberships,
      ...data,
    });
    if (!answer.ok) return;
    const { RedirectUrl, EncryptedId } = answer.data;
    // Both are needed: the address to open the page and the id to place its order. Throwing here,
    // before the first put, leaves the purchase state as it was.
    if (!RedirectUrl || !EncryptedId) throw new Error('Start payment error');
    yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.ADD_CARD));
    yield* put(setPurchasePaymentMethod(method));
    yield* put(membershipPaymentBasketIdSet(EncryptedId));
    // The saga waits for this to finish, so the page cannot open before it is done.
    yield* call(keepOpenPayment, method, RedirectUrl);
    yield* put(setPaymentUrlPaymentType(method));
    // Replaces the empty address that the payment sheet set for a new card. The scene comes last,
    // when method, basket id and address are all in place.
    yield* put(setPaymentUrl(RedirectUrl));
    yield* put(appLinkRequest(shopScenes.getAppShopPayingWebviewScene(true)));
  };

function* useExistingCreditCard({
  paymentId,
  onError,
}: ReturnType<typeof membershipUseExistingCreditCardRequest>) {
  const visualId = yield* appSelect(membershipPaymentSelectors.visualId);
  const memberships = yield* appSelect(membershipsOf);
  const data = { ...memberships, PaymentId: paymentId, CreateNewPayment: false };
  // The payment id alone is not enough. If card 7 already paid for the pass and a payment failed,
  // the id is 7 before the request too; the change shows only when the pass no longer asks for
  // payment or offers to resume.
  const isPaidByCard: PassCheck = ({ paymentMethodId, details }) =>
    paymentMethodId === paymentId && !details.canResubscribe && !needsPayment(details);
  let isDone = false;
  try {
    isDone = yield* call(changeCard, 'AddPaymentToMembership', visualId, data, isPaidByCard);
  } finally {
    // Runs after a refusal and also when changeCard throws, while the error itself still travels
    // on to the wrapper. The receipt is outside the try, so a failure there does not call onError.
    if (!isDone) onError();
  }
  if (isDone) yield* call(showAddPaymentReceipt);
}

const payWithNewCard = startPayment({
  name: 'AddPaymentToMembership',
  data: { CreateNewPayment: true },
  method: PaymentMethod.CreditCard,
});

/**
 * Sends the memberships alone, with neither a payment id nor CreateNewPayment.
 */
const payWithMobilePay = startPayment({
  name: 'AddMobilePayToMembership',
  method: PaymentMethod.MobilePaySubscription,
});

/**
 * The two start sagas take no argument, so their action types are given explicitly.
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
