import { call, put } from 'typed-redux-saga';

import type { AppState } from '@/core/store/appState';
import { appSelect } from '@/core/store/select';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { resetUpgradeBasket } from '@/features/membership/upgrade/upgradeBasketSlice';
import type { PurchaseContext } from '@/features/shop/purchase/purchaseContexts';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';

import { purchaseFlowSteps, showPayment, type Step } from './purchaseFlowSteps';

/** Purchases that go from their own screen straight to the payment. */
const direct: PurchaseContext[] = ['SINGLE_RIDE', 'UPGRADE_CARD', 'UPGRADE_KVR_CARD'];

/** Who was asked for again has logged in, not another member. */
const isSameMember = (state: AppState) =>
  mitVeloraSelector.initialEmail(state) === mitVeloraSelector.primaryEmail(state);

/** Another member, or another price: after a login the buyer sees once more what is bought. */
export function* continueAfterLogin() {
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  if (!direct.includes(context)) yield* call(runSteps, purchaseFlowSteps);
  else if (context === 'SINGLE_RIDE' || (yield* appSelect(isSameMember))) yield* call(showPayment);
  else {
    // The card to upgrade belongs to somebody else.
    navigationService.removeFromFlow(['PASS_UPGRADE_BASKET_SCENE']);
    yield* put(resetUpgradeBasket());
  }
}

function* runSteps(steps: readonly Pick<Step, 'run'>[]) {
  for (const { run } of steps) {
    if (yield* call(run)) return true;
  }
  return false;
}

/** Goes on from the screen that is open. Gives whether there was something left to show. */
export function* continuePurchaseFlow() {
  const { name } = navigationService.getCurrentRoute();
  const done = purchaseFlowSteps.findIndex(({ scenes }) => scenes.some((key) => key === name));
  return yield* call(runSteps, purchaseFlowSteps.slice(done + 1));
}
