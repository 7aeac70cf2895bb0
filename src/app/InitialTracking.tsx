import { useEffect } from 'react';

import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/account/mitVeloraSlice';
import { crashReporting } from '@/platform/crashReporting';
import { firebase } from '@/platform/firebase';

async function reportUser(profileId: string | null) {
  // Also when there is none: what follows a logout belongs to nobody.
  await firebase.setUserId(profileId);
  await firebase.setUserProperties({
    custom_user_id: profileId,
    user_status: profileId ? 'logged in' : 'logged out',
  });
}

/** Tells usage statistics who uses the app, from its first appearance on. Draws nothing. */
export function InitialTracking() {
  const profileId = useAppSelector(mitVeloraSelector.profile)?.profileId ?? null;
  useEffect(() => {
    reportUser(profileId).catch((error: Error) => crashReporting.recordError(error, 'user'));
  }, [profileId]);
  return null;
}
