import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { brightness } from '@/platform/brightness';
import { walletPasses } from '@/platform/walletPasses';

/**
 * Something of the phone that is switched on while any screen needs it, however many there are and
 * in whichever order they come and go. Gives `hold`, which gives `release`.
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
    // One after the other: each reads what the one before has left. No phone has to be able to.
    last = last.then(settle).catch(() => {});
  };
  return () => {
    change(1);
    return () => change(-1);
  };
}

const holdBrightness = whileNeeded(brightness.raise, brightness.restore);
const holdWalletPasses = whileNeeded(walletPasses.suppressPass, walletPasses.enablePass);

/** Full brightness while the screen shows a code that a reader has to see. */
export function useScreenBrightnessFull(isActive = true) {
  const isFocused = useIsFocused();
  useEffect(() => (isActive && isFocused ? holdBrightness() : undefined), [isActive, isFocused]);
  useEffect(() => (isActive ? holdWalletPasses() : undefined), [isActive]);
}
