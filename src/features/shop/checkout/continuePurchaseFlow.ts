import { call, put } from 'typed-redux-saga';

import { appSelect } from '@/core/store/select';
import {
  startKVRUpgradePayment,
  startUpgradePayment,
} from '@/features/membership/upgrade/upgradeActions';
import { purchaseSelectors } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';

import { purchaseFlowSteps, showPayment, type Step } from './purchaseFlowSteps';

/** Another member, or another price: after a login the buyer sees once more what is bought. */
export function* continueAfterLogin() {
  const context = yield* appSelect(purchaseSelectors.purchaseContext);
  const { fromCard, toCard } = (yield* appSelect(purchaseSelectors.upgradeKind)) ?? {};
  // These go from their own screen straight to the payment.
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

/** Goes on from the screen that is open. Gives whether there was something left to show. */
export function* continuePurchaseFlow() {
  const { name } = navigationService.getCurrentRoute();
  const done = purchaseFlowSteps.findIndex(({ scenes }) => scenes.some((key) => key === name));
  return yield* call(runSteps, purchaseFlowSteps.slice(done + 1));
}
