import { delay, put } from 'typed-redux-saga';

import { showAlert } from '@/core/alerts/alerts';
import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { startLoginRequest } from '@/features/account/flow/flowActions';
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

const { PURCHASE } = MitVeloraFlowContexts;

/** Offers the login to a buyer without an account. Gives whether that was needed. */
export function* askForLogin() {
  if (yield* appSelect(hasBuyer)) return false;
  yield* put(setInitialEmail((yield* appSelect(purchaseSelectors.email)) ?? ''));
  yield* put(appLinkRequest(mitVeloraScenes.getIntroAskMitVeloraScene(PURCHASE)));
  return true;
}

const emailOf = (state: AppState) =>
  mitVeloraSelector.primaryEmail(state) ?? purchaseSelectors.email(state) ?? undefined;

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
  yield* put(startLoginRequest(PURCHASE, emailOf(before)));
  void showAlert({ title: 'PurchaseLoginAgainTitle', text: 'PurchaseLoginAgainText' });
}
