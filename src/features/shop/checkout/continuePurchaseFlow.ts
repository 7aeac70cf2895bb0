import { call } from 'typed-redux-saga';

import { navigationService } from '@/navigation/navigationService';

import { purchaseFlowSteps } from './purchaseFlowSteps';

/** Shows the next step after the screen that is open. Returns whether there was one. */
export function* continuePurchaseFlow() {
  const { name } = navigationService.getCurrentRoute();
  const done = purchaseFlowSteps.findIndex(({ scenes }) => scenes.some((key) => key === name));
  return yield* runPurchaseFlow(done + 1);
}

/** A login may have changed the price: the buyer sees the summary again before paying. */
export const restartPurchaseFlow = () => runPurchaseFlow(0);

function* runPurchaseFlow(firstStep: number) {
  for (const { run } of purchaseFlowSteps.slice(firstStep)) {
    if (yield* call(run)) return true;
  }
  return false;
}
