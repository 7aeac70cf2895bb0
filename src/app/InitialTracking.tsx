import { useEffect } from 'react';

import { useAppSelector } from '@/core/store/hooks';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { crashReporting } from '@/platform/crashReporting';
import { firebase } from '@/platform/firebase';

async function reportUser(profileId: string | null) {
  // Also without an id, so that events after a logout are not assigned to the previous member.
  await firebase.setUserId(profileId);
  await firebase.setUserProperties({
    custom_user_id: profileId,
    user_status: profileId ? 'logged in' : 'logged out',
  });
}

/** Reports the user's profile id to the usage statistics. Renders nothing. */
export function InitialTracking() {
  const profileId = useAppSelector(mitVeloraSelector.memberId) ?? null;
  useEffect(() => {
    reportUser(profileId).catch((error: unknown) => crashReporting.recordError(error, 'user'));
  }, [profileId]);
  return null;
}
