import { persistentStorage } from '@/core/storage/persistentStorage';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';

import { postToDynamics, runAndReport } from './dynamicsService';
import { readDeviceToken } from './pushToken';

/** Tells the marketing service that its message was opened. Never rejects. */
export const trackDynamicsPush = (trackingId: string) =>
  runAndReport('track_dynamics_push_error', async () => {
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
