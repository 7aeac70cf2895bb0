import { call, put, spawn } from 'typed-redux-saga';

import { ask } from '@/core/alerts/alerts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { hasVeloraAllPermission } from '@/features/member/profile/profilePredicates';
import { currentOpenPayment } from '@/features/shop/openPayments/currentOpenPayment';
import { isPaid } from '@/features/shop/openPayments/judgePayment';
import { settleEarlierPayments } from '@/features/shop/openPayments/settleEarlierPayments';
import { confirmTotal } from '@/features/shop/purchase/confirmTotal';
import { isPurchaseSentByMail } from '@/features/shop/purchase/purchaseBasket';
import { PURCHASE_FLOW_CONTEXT } from '@/features/shop/purchase/purchaseContexts';
import {
  purchaseSelectors,
  setPurchaseFirstName,
  setPurchaseLastName,
} from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { shopScenes } from '@/navigation/scenes/shopScenes';

import { askForLogin } from './askForBuyer';
import { setOrderInfo } from './setOrderInfo';

/** `run` opens the screen of the step and returns true. It returns false to skip the step. */
export type Step = { scenes: readonly SceneKey[]; run: () => Generator<unknown, boolean> };

const { REGULAR, RIDE_PHOTO } = PURCHASE_FLOW_CONTEXT;

/** Tickets need no summary: the basket screen has already shown them. */
function* showSummary() {
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  if (context === REGULAR) return false;
  yield* put(appLinkRequest(shopScenes.getPurchaseSummeryScene(context)));
  navigationService.removeLoginFlow();
  return true;
}

const knownName = (field: 'firstName' | 'lastName') => (state: AppState) =>
  mitVeloraSelector.isLoggedIn(state) && mitVeloraSelector.primaryContact(state)?.[field];

function* askForFirstName() {
  const name = yield* appSelect(knownName('firstName'));
  if (name) yield* put(setPurchaseFirstName(name));
  else yield* put(appLinkRequest(shopScenes.getPurchaseFirstNameScene()));
  return !name;
}

function* askForLastName() {
  const name = yield* appSelect(knownName('lastName'));
  if (name) yield* put(setPurchaseLastName(name));
  else yield* put(appLinkRequest(shopScenes.getPurchaseLastNameScene()));
  return !name;
}

const knowsPermission = (state: AppState) =>
  Boolean(persistentStorage.purchasePermissionShown.get()) ||
  purchaseSelectors.purchaseContext(state) === RIDE_PHOTO ||
  (purchaseSelectors.emailIsLoggedInProfile(state) &&
    hasVeloraAllPermission(mitVeloraSelector.profile(state)));

function* askForPermission() {
  if (yield* appSelect(knowsPermission)) return false;
  yield* put(appLinkRequest(shopScenes.getPurchasePermissionScene()));
  return true;
}

const lacksAddress = (state: AppState) => {
  const hasAddress = !mitVeloraSelector.isLoggedIn(state) || mitVeloraSelector.primaryEmail(state);
  return !hasAddress && isPurchaseSentByMail(state);
};

/** Members who have signed up with another service may have no address. */
function* askForAddress() {
  const adds = yield* call(() =>
    ask({
      title: 'AddressMissingTitle',
      text: 'AddressMissingText',
      ok: 'AddressMissingButton',
      cancel: 'Cancel',
    }),
  );
  if (adds) yield* put(appLinkRequest(mitVeloraScenes.getEditProfileEmailScene()));
}

/** Opens the payment sheet. If the server refuses the buyer, an alert shows instead. */
export function* showPayment() {
  // The buyer has paid already. Only the order has to be placed.
  const payment = yield* appSelect(currentOpenPayment);
  if (payment && isPaid(payment) && !(yield* call(settleEarlierPayments))) return true;
  if (yield* appSelect(lacksAddress)) {
    yield* spawn(askForAddress);
    return true;
  }
  if (!(yield* call(setOrderInfo))) return true;
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  if (!(yield* call(confirmTotal, context))) return true;
  navigationService.removeLoginFlow();
  yield* put(appLinkRequest(shopScenes.getAppShopPayingScene()));
  return true;
}

/** The steps from the basket to the payment. Each asks only for what is not known yet. */
export const purchaseFlowSteps: readonly Step[] = [
  { scenes: ['PURCHASE_SUMMARY_SCENE', 'APP_SHOP_BASKET_SCENE'], run: showSummary },
  { scenes: [], run: () => askForLogin() },
  { scenes: ['PURCHASE_FIRST_NAME_SCENE'], run: askForFirstName },
  { scenes: ['PURCHASE_LAST_NAME_SCENE'], run: askForLastName },
  { scenes: ['PURCHASE_PERMISSION_SCENE'], run: askForPermission },
  { scenes: ['APP_SHOP_PAYING_SCENE'], run: showPayment },
];
