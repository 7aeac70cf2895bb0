import { useEffect } from 'react';

import { backButton } from '@/platform/backButton';

/** Keeps Android's back button from moving the screens beneath a cover. */
export const useBackButtonHeld = (isCovered: boolean) =>
  useEffect(() => {
    if (!isCovered) return;
    const listener = backButton.listen(() => true);
    return () => listener.remove();
  }, [isCovered]);
