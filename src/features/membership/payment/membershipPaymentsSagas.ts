import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, takeLeading, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { catchErrorAndAlert, showSpinner } from '@/core/sagas/workerWrappers';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { updateProfile } from '@/features/account/profile/updateProfile';
import { updateProfileFromServer } from '@/features/account/profile/updateProfileFromServer';
import { keepOpenPayment } from '@/features/shop/payment/openPayment';
import { PaymentMethod, PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  setPaymentUrl,
  setPaymentUrlPaymentType,
  setPurchaseContext,
  setPurchasePaymentMethod,
} from '@/features/shop/purchase/purchaseSlice';
import { attempt } from '@/features/shop/receipt/attempt';
import { appLinkRequest, popRequest } from '@/navigation/links/linkActions';
import { shopScenes } from '@/navigation/scenes/shopScenes';
import { handleControllerRequest } from '@/server/requests/serverRequests';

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

/** The server needs a moment until the account shows a change. */
const SERVER_SETTLES = 500;

function* getSavedCreditCards({ redirect }: ReturnType<typeof getSavedCreditCardsRequest>) {
  const reply = yield* handleControllerRequest<SavedCardsWire>(
    `${account}/GetSavedCreditCards`,
    'post',
    {},
  );
  if (!reply) return;
  const saved = assembleMembershipSavedCreditCards(reply.CreditCards);
  yield* put(membershipPaymentCreditCardsSet(saved));
  if (redirect) yield* put(appLinkRequest(shopScenes.getAppShopPayingScene(true)));
}

function* removeCreditCard({ cardId }: ReturnType<typeof removeCreditCardRequest>) {
  const reply = yield* handleControllerRequest<SavedCardsWire>(
    `${account}/RemoveSavedCreditCard`,
    'post',
    { CardId: cardId },
  );
  if (!reply) return;
  const left = assembleMembershipSavedCreditCards(reply.CreditCards);
  yield* put(membershipPaymentCreditCardsSet(left));
  yield* put(popRequest());
}

/** Changes a subscription and closes the screen that asked for it. Gives whether that worked. */
function* changeSubscription(name: string, data: Record<string, string>) {
  const reply = yield* handleControllerRequest<SubscriptionReplyWire>(
    `${cards}/${name}`,
    'post',
    data,
  );
  if (!reply) return false;
  yield* delay(SERVER_SETTLES);
  yield* call(updateProfile, reply.Profile);
  yield* put(popRequest());
  return true;
}

function* cancelVeloraCard({
  visualId,
  reason,
  comment,
}: ReturnType<typeof cancelVeloraCardRequest>) {
  const data = { VisualId: visualId, Reason: reason, Comment: comment };
  if (yield* call(changeSubscription, 'RemovePaymentFromMembership', data)) {
    trackingServices.trackRemoveSubscription(visualId, reason);
  }
}

function* resumeSubscription({ visualId }: ReturnType<typeof resumeSubscriptionRequest>) {
  yield* call(changeSubscription, 'ResumeSubscription', { VisualId: visualId });
}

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

/** Opens the page on which the member enters a card, or makes an agreement. */
const startPayment = ({ name, data, method }: Start) =>
  function* () {
    const memberships = yield* appSelect(membershipsOf);
    yield* handleControllerRequest<AddPaymentReplyWire>(
      `${cards}/${name}`,
      'post',
      { ...memberships, ...data },
      {
        *success({ RedirectUrl, EncryptedId }) {
          if (!RedirectUrl || !EncryptedId) throw new Error('Start payment error');
          yield* put(setPurchaseContext(PURCHASE_FLOW_CONTEXT.ADD_CARD));
          yield* put(setPurchasePaymentMethod(method));
          yield* put(membershipPaymentBasketIdSet(EncryptedId));
          yield* call(keepOpenPayment);
          yield* put(setPaymentUrlPaymentType(method));
          yield* put(setPaymentUrl(RedirectUrl));
          yield* put(appLinkRequest(shopScenes.getAppShopPayingWebviewScene(true)));
        },
      },
    );
  };

/** Whether the account says that this payment card pays for the season card at hand. */
const isPaidBy = (paymentId: string) => (state: AppState) =>
  mitVeloraSelector
    .passes(state)
    ?.some(
      ({ visualId, paymentMethodId }) =>
        visualId === membershipPaymentSelectors.visualId(state) && paymentMethodId === paymentId,
    ) ?? false;

/** An answer that was lost on the way may have been a yes: the account knows. */
function* wasDoneAllTheSame(paymentId: string) {
  if (yield* appSelect(isPaidBy(paymentId))) return false;
  yield* call(attempt, updateProfileFromServer);
  return yield* appSelect(isPaidBy(paymentId));
}

function* useExistingCreditCard({
  paymentId,
  onError,
}: ReturnType<typeof membershipUseExistingCreditCardRequest>) {
  const memberships = yield* appSelect(membershipsOf);
  let isDone = false;
  try {
    yield* handleControllerRequest(
      `${cards}/AddPaymentToMembership`,
      'post',
      { ...memberships, PaymentId: paymentId, CreateNewPayment: false },
      {
        success: () => void (isDone = true),
        *failure(_, errorCode) {
          if (errorCode === undefined) isDone = yield* call(wasDoneAllTheSame, paymentId);
          return isDone || undefined;
        },
      },
    );
  } finally {
    if (!isDone) onError();
  }
  if (!isDone) return;
  // A profile that does not load makes no failure of what has worked.
  yield* delay(SERVER_SETTLES);
  yield* call(attempt, updateProfileFromServer);
  yield* call(showAddPaymentReceipt);
}

const payWithNewCard = startPayment({
  name: 'AddPaymentToMembership',
  data: { CreateNewPayment: true },
  method: PaymentMethod.CreditCard,
});

const payWithMobilePay = startPayment({
  name: 'AddMobilePayToMembership',
  method: PaymentMethod.MobilePaySubscription,
});

export const membershipPaymentsSagas: SagaGroup = () => [
  takeLatest(
    'GET_SAVED_CREDIT_CARDS',
    showSpinner(catchErrorAndAlert(getSavedCreditCards, 'Failed to get saved credit cards')),
  ),
  // The second tap on any of these buttons does nothing.
  takeLeading(
    'REMOVE_CREDIT_CARD',
    showSpinner(catchErrorAndAlert(removeCreditCard, 'Failed to remove card')),
  ),
  takeLeading(
    'CANCEL_VELORA_CARD',
    showSpinner(catchErrorAndAlert(cancelVeloraCard, 'Failed to remove subscription')),
  ),
  takeLeading(
    'RESUME_VELORA_CARD',
    showSpinner(catchErrorAndAlert(resumeSubscription, 'Failed to resume subscription')),
  ),
  takeLeading<ReturnType<typeof startAddNewCreditCardRequest>>(
    'START_ADD_NEW_CREDIT_CARD',
    showSpinner(catchErrorAndAlert(payWithNewCard, 'Failed to start the card payment')),
  ),
  takeLeading<ReturnType<typeof startAddMobilePaySubscriptionRequest>>(
    'START_ADD_MOBILEPAY_SUBSCRIPTION',
    showSpinner(catchErrorAndAlert(payWithMobilePay, 'Failed to start MobilePay')),
  ),
  takeLeading(
    'USE_EXISTING_CREDIT_CARD',
    showSpinner(catchErrorAndAlert(useExistingCreditCard, 'Failed to pay with the saved card')),
  ),
];
