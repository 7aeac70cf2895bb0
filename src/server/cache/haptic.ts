import { getStoreState } from '../../core/app/storeAccess';
import { mainSelector } from '../../core/start/mainSlice';
import { haptics } from '../../platform/haptics';

/** Tells the hand that fresh data is here. A closed version asks every few seconds, and keeps still. */
export function haptic() {
  if (!mainSelector.showKillSwitch(getStoreState())) haptics.tick();
}
