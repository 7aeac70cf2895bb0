import { delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import {
  mitVeloraSelector,
  setInitialEmail,
  setTempEmail,
  setTempLoginToken,
} from '@/features/member/mitVeloraSlice';
import {
  setUpgradeBasket,
  upgradeBasketSelectors,
} from '@/features/seasonCards/upgrade/upgradeBasketSlice';
import { hasBuyer } from '@/features/shop/purchase/askAsBuyer';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { paymentScenes } from '@/navigation/scenes/checkoutScenes';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

const { PURCHASE } = MitVeloraFlowContexts;

/** Opens the login if the buyer has no account yet. Returns whether it did. */
export function* askForLogin() {
  if (yield* appSelect(hasBuyer)) return false;
  yield* put(setInitialEmail((yield* appSelect(purchaseSelectors.email)) ?? ''));
  // The login of a member has expired. The app asks for it already.
  if (yield* appSelect(mitVeloraSelector.isLoggedIn)) yield* put(startLoginRequest(PURCHASE));
  else yield* put(appLinkRequest(mitVeloraScenes.getIntroAskMitVeloraScene(PURCHASE)));
  return true;
}

const emailOf = (state: AppState) =>
  mitVeloraSelector.primaryEmail(state) ?? purchaseSelectors.email(state) ?? undefined;

/**
 * Opens the login after the server has refused the old one. The purchase continues after that.
 * `before` is the state of the store when the refused request was sent.
 */
export function* askForBuyerAgain(before: AppState) {
  // Waits until the logout has finished.
  yield* delay(0);
  yield* put(setTempLoginToken(null));
  yield* put(setTempEmail(null));
  const upgrade = upgradeBasketSelectors.basket(before);
  if (upgrade) yield* put(setUpgradeBasket(upgrade));
  navigationService.removeFromFlow(paymentScenes);
  yield* put(startLoginRequest(PURCHASE, emailOf(before)));
  void showAlert({ title: 'PurchaseLoginAgainTitle', text: 'PurchaseLoginAgainText' });
}
