import { mainSelector } from '@/core/start/mainSlice';
import { getStoreState } from '@/core/store/storeAccess';
import { haptics } from '@/platform/haptics';

/** A short tick when fresh data has arrived. A closed version asks every few seconds, without ticks. */
export function haptic() {
  if (!mainSelector.showKillSwitch(getStoreState())) haptics.tick();
}
