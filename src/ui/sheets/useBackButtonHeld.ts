import { useEffect } from 'react';

import { backButton } from '@/platform/backButton';

/** Keeps Android's back button from closing screens below a cover such as the loading screen. */
export const useBackButtonHeld = (isCovered: boolean) =>
  useEffect(() => {
    if (!isCovered) return;
    const listener = backButton.listen(() => true);
    return () => listener.remove();
  }, [isCovered]);
