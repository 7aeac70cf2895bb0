import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { brightness } from '@/platform/brightness';
import { crashReporting } from '@/platform/crashReporting';
import { walletPasses } from '@/platform/walletPasses';

import { useIsAppActive } from './useIsAppActive';

/**
 * Switches something on while at least one screen needs it, in whichever order screens open and
 * close. Returns `hold`, which returns `release`.
 */
function whileNeeded(switchOn: () => unknown, switchOff: () => unknown) {
  let holders = 0;
  let isOn = false;
  let last = Promise.resolve();
  const settle = async () => {
    if (isOn === holders > 0) return;
    isOn = !isOn;
    await (isOn ? switchOn() : switchOff());
  };
  const change = (by: 1 | -1) => {
    holders += by;
    // One after the other, because each step reads what the step before has set.
    last = last
      .then(settle)
      .catch((error: Error) => crashReporting.recordError(error, 'Screen of a code'));
  };
  return () => {
    change(1);
    return () => change(-1);
  };
}

const holdBrightness = whileNeeded(brightness.raise, brightness.restore);
const holdWalletPasses = whileNeeded(walletPasses.suppressPass, walletPasses.enablePass);

/**
 * Sets full brightness while the screen shows a code to be scanned. When the visitor leaves the app,
 * an iPhone would stay that bright.
 */
export function useScreenBrightnessFull(isActive = true) {
  const isFocused = useIsFocused();
  const isAppActive = useIsAppActive();
  const isShown = isActive && isFocused && isAppActive;
  useEffect(() => (isShown ? holdBrightness() : undefined), [isShown]);
  useEffect(() => (isActive ? holdWalletPasses() : undefined), [isActive]);
}
