import { mainSelector } from '@/core/start/mainSlice';
import { getStoreState } from '@/core/store/storeAccess';
import { haptics } from '@/platform/haptics';

/** Tells the hand that fresh data is here. A closed version asks every few seconds, and keeps still. */
export function haptic() {
  if (!mainSelector.showKillSwitch(getStoreState())) haptics.tick();
}
