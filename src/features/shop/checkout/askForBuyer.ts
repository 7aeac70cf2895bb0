import { call, delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { MitVeloraFlowContexts } from '@/features/account/flow/flowContexts';
import {
  mitVeloraSelector,
  setInitialEmail,
  setTempEmail,
  setTempLoginToken,
} from '@/features/account/mitVeloraSlice';
import {
  setUpgradeBasket,
  upgradeBasketSelectors,
} from '@/features/membership/upgrade/upgradeBasketSlice';
import { hasBuyer } from '@/features/shop/purchase/askAsBuyer';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

/** Offers the login to a buyer without an account. Gives whether that was needed. */
export function* askForLogin(email?: string | null) {
  if (yield* appSelect(hasBuyer)) return false;
  yield* put(setInitialEmail(email ?? (yield* appSelect(purchaseSelectors.email)) ?? ''));
  const { PURCHASE } = MitVeloraFlowContexts;
  yield* put(appLinkRequest(mitVeloraScenes.getIntroAskMitVeloraScene(PURCHASE)));
  return true;
}

const emailOf = (state: AppState) =>
  mitVeloraSelector.primaryEmail(state) ?? purchaseSelectors.email(state);

/**
 * The server has refused the buyer's login: the purchase waits for a new one and goes on from there.
 * `before`: the store as it was when the refused request went out.
 */
export function* askForBuyerAgain(before: AppState) {
  // The logout ends first.
  yield* delay(0);
  yield* put(setTempLoginToken(null));
  yield* put(setTempEmail(null));
  const upgrade = upgradeBasketSelectors.basket(before);
  if (upgrade) yield* put(setUpgradeBasket(upgrade));
  navigationService.removeFromFlow(['APP_SHOP_PAYING_WEBVIEW_SCENE', 'APP_SHOP_PAYING_SCENE']);
  yield* call(askForLogin, emailOf(before));
  void showAlert({ title: 'PurchaseLoginAgainTitle', text: 'PurchaseLoginAgainText' });
}
