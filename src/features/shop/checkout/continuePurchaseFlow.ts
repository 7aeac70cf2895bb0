import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import {
  startKVRUpgradePayment,
  startUpgradePayment,
} from '@/features/seasonCards/upgrade/upgradeActions';
import { purchaseBasketId } from '@/features/shop/purchase/purchaseBasket';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';

import { purchaseFlowSteps, showPayment, type Step } from './purchaseFlowSteps';

/** Shows the summary again after a login, since the member or the price may be different. */
export function* continueAfterLogin() {
  // The order of an earlier payment may have arrived during the login, which has emptied the basket.
  if ((yield* appSelect(purchaseBasketId)) === null) return;
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  const { fromCard, toCard } = (yield* appSelect(purchaseSelectors.upgradeKind)) ?? {};
  // These purchases have no summary. They go directly to the payment.
  if (context === 'SINGLE_RIDE') yield* call(showPayment);
  else if (context === 'UPGRADE_CARD') yield* put(startUpgradePayment(fromCard, toCard));
  else if (context === 'UPGRADE_KVR_CARD') yield* put(startKVRUpgradePayment(fromCard, toCard));
  else yield* call(runSteps, purchaseFlowSteps);
}

function* runSteps(steps: readonly Pick<Step, 'run'>[]) {
  for (const { run } of steps) {
    if (yield* call(run)) return true;
  }
  return false;
}

/** Opens the step after this screen. Returns false when there was none left. */
export function* continueAfter(scene: string) {
  const done = purchaseFlowSteps.findIndex(({ scenes }) => scenes.some((key) => key === scene));
  return yield* call(runSteps, purchaseFlowSteps.slice(done + 1));
}

/** The same for the current screen. */
export const continuePurchaseFlow = () => continueAfter(navigationService.getCurrentRoute().name);
