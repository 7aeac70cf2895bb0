import { mainSelector } from '@/core/start/mainSlice';
import { getStoreState } from '@/core/store/storeAccess';
import { haptics } from '@/platform/haptics';

/** A short vibration when new data has arrived, except in a closed version, which polls often. */
export function haptic() {
  if (!mainSelector.showKillSwitch(getStoreState())) haptics.tick();
}
