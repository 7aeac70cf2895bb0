import { call, delay, put } from 'typed-redux-saga';

import { takeLatest, type SagaGroup } from '@/core/sagas/sagaHelpers';
import { showSpinnerAndErrors } from '@/core/sagas/workerWrappers';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { buyerEmail } from '@/features/shop/purchase/askAsBuyer';
import { confirmTotal } from '@/features/shop/purchase/confirmTotal';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';
import {
  resetPurchaseInformation,
  setPermissionAcceptedInPurchaseFlow,
  setProfileCreatedDuringPurchase,
  setPurchaseEmail,
  setPurchaseFirstName,
  setPurchaseLastName,
} from '@/features/shop/purchase/purchaseSlice';

import type {
  addPurchaseFirstNameRequest,
  addPurchaseLastNameRequest,
  setPermissionInPurchaseFlowRequest,
} from './buyerActions';
import { continueAfter, continuePurchaseFlow } from './continuePurchaseFlow';
import type { startPurchaseFlowRequest, continuePurchaseFlowRequest } from './purchaseFlowActions';
import { showExpiredTickets } from './showExpiredTickets';

/** Starts a purchase. If the basket has tickets whose day has passed, it shows those instead. */
function* startPurchaseFlow({ context }: ReturnType<typeof startPurchaseFlowRequest>) {
  if (!(yield* call(confirmTotal, context))) return;
  const hasExpired = yield* call(showExpiredTickets, context);
  if (hasExpired) return;
  // If the login has expired, waits for the logout. The login opens below.
  if (hasExpired === undefined) yield* delay(0);
  yield* put(resetPurchaseInformation(context));
  const isLoggedIn = yield* appSelect(mitVeloraSelector.isLoggedIn);
  const email = yield* appSelect(
    isLoggedIn ? mitVeloraSelector.primaryEmail : mitVeloraSelector.tempEmail,
  );
  if (isLoggedIn || email) {
    yield* put(setPurchaseEmail({ email: email ?? '', emailIsLoggedInProfile: isLoggedIn }));
  }
  // A new account stays the buyer, also when the user has gone back to the basket.
  if (!isLoggedIn && email) yield* put(setProfileCreatedDuringPurchase());
  yield* call(continuePurchaseFlow);
}

function* addFirstName({ values }: ReturnType<typeof addPurchaseFirstNameRequest>) {
  const { FirstName = '' } = values;
  yield* put(setPurchaseFirstName(FirstName));
  persistentStorage.purchaseFirstName.set(FirstName);
  // After a double tap, the next question is open already.
  yield* call(continueAfter, 'PURCHASE_FIRST_NAME_SCENE');
}

function* addLastName({ values }: ReturnType<typeof addPurchaseLastNameRequest>) {
  const { LastName = '' } = values;
  yield* put(setPurchaseLastName(LastName));
  persistentStorage.purchaseLastName.set(LastName);
  yield* call(continueAfter, 'PURCHASE_LAST_NAME_SCENE');
}

function* setPermission({ gotPermission }: ReturnType<typeof setPermissionInPurchaseFlowRequest>) {
  const purchase = yield* appSelect((state) => ({
    basketId: purchaseBasketId(state),
    memberId: mitVeloraSelector.memberId(state),
    email: buyerEmail(state),
  }));
  yield* put(setPermissionAcceptedInPurchaseFlow(gotPermission ? purchase : null));
  yield* call(continuePurchaseFlow);
}

export const purchaseFlowSagas: SagaGroup = () => [
  takeLatest<ReturnType<typeof startPurchaseFlowRequest>>(
    'START_PURCHASE_FLOW_REQUEST',
    showSpinnerAndErrors(startPurchaseFlow, 'Failed starting the purchase flow'),
  ),
  takeLatest<ReturnType<typeof continuePurchaseFlowRequest>>(
    'CONTINUE_PURCHASE_FLOW_REQUEST',
    showSpinnerAndErrors(
      () => continueAfter('PURCHASE_SUMMARY_SCENE'),
      'Failed continuing the purchase flow',
    ),
  ),
  takeLatest<ReturnType<typeof setPermissionInPurchaseFlowRequest>>(
    'SET_PERMISSION_IN_PURCHASE_FLOW_REQUEST',
    showSpinnerAndErrors(setPermission, 'Failed to set permission in purchase flow'),
  ),
  takeLatest<ReturnType<typeof addPurchaseFirstNameRequest>>(
    'ADD_PURCHASE_FIRST_NAME_REQUEST',
    showSpinnerAndErrors(addFirstName, 'Failed adding first name'),
  ),
  takeLatest<ReturnType<typeof addPurchaseLastNameRequest>>(
    'ADD_PURCHASE_LAST_NAME_REQUEST',
    showSpinnerAndErrors(addLastName, 'Failed adding last name'),
  ),
];
