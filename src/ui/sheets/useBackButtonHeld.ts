import { useEffect, useEffectEvent } from 'react';

import { backButton } from '@/platform/backButton';

/**
 * Keeps Android's back button from closing screens below a cover such as the loading screen. With
 * `onPress`, the button can close the cover.
 */
export function useBackButtonHeld(isCovered: boolean, onPress?: () => void) {
  const press = useEffectEvent(() => onPress?.());
  useEffect(() => {
    if (!isCovered) return;
    const listener = backButton.listen(() => {
      press();
      return true;
    });
    return () => listener.remove();
  }, [isCovered]);
}
