import { call } from 'typed-redux-saga';

import { navigationService } from '@/navigation/navigationService';

import { purchaseFlowSteps } from './purchaseFlowSteps';

/** Goes on from the screen that is open. Gives whether there was something left to show. */
export function* continuePurchaseFlow() {
  const { name } = navigationService.getCurrentRoute();
  const done = purchaseFlowSteps.findIndex(({ scenes }) => scenes.some((key) => key === name));
  for (const { run } of purchaseFlowSteps.slice(done + 1)) {
    if (yield* call(run)) return true;
  }
  return false;
}
