import { persistentStorage } from '@/core/storage/persistentStorage';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { phoneNotifications } from '@/platform/phoneNotifications';
import type { PushMessage } from '@/platform/pushMessages.types';

import { handeRemoteMessageTracking } from './pushTracking';

/**
 * Shows a message that arrives in the background, unless the phone does so itself or there is nothing
 * to read. The stored values may not have been read yet.
 */
export async function handleBackgroundMessage(message: PushMessage) {
  handeRemoteMessageTracking(message);
  const { title = '', body = '', ...rest } = message.data;
  if (!message.isShown && (title || body)) {
    await phoneNotifications.show({ title, body, data: rest });
  }
  firebaseLogEvent('push_tracking', {
    sourceSystem: rest.trackingId ? 'Dynamic' : 'Adobe',
    timeStamp: new Date().toISOString(),
    messageId: message.messageId,
    body: message.body ?? body,
    contactId: persistentStorage.profile.get()?.primaryContactId,
  });
}
