import { useEffect } from 'react';

import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';

/** Closes a screen that shows what belongs to a member who is not there any more. */
export function useLeaveOnLogout(scene: SceneKey) {
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  useEffect(() => {
    if (!isLoggedIn) navigationService.removeFromFlow([scene]);
  }, [isLoggedIn, scene]);
}
