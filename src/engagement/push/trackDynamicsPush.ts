import { persistentStorage } from '@/core/storage/persistentStorage';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';

import { attempt, postToDynamics } from './dynamicsService';
import { readDeviceToken } from './pushToken';

/** Tells the marketing service that its message was opened. It never fails. */
export const trackDynamicsPush = (trackingId: string) =>
  attempt('track_dynamics_push_error', async () => {
    const reply = await postToDynamics('tracking', trackingId, {
      PushNotificationStatus: 'Opened',
      DeviceToken: await readDeviceToken(),
    });
    if (!reply) return;
    firebaseLogEvent('track_dynamics_push', {
      sourceSystem: 'Dynamics',
      timeStamp: new Date().toISOString(),
      trackingId,
      contactId: persistentStorage.profile.get()?.primaryContactId,
      response: { status: reply.status, statusText: reply.statusText },
    });
  });
