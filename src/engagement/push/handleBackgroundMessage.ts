import { languageInForce } from '@/core/config/languages';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { phoneNotifications } from '@/platform/phoneNotifications';
import type { PushMessage } from '@/platform/pushMessages.types';

import { handeRemoteMessageTracking } from './pushTracking';

/** The app's texts may not be loaded in the background. */
const channelNames = { da: 'Beskeder', en: 'Messages' };

/**
 * Shows a message that arrives in the background, unless the phone does so itself or there is nothing
 * to read. The stored values may not have been read yet.
 */
export async function handleBackgroundMessage(message: PushMessage) {
  handeRemoteMessageTracking(message);
  const { title = '', body = '', ...rest } = message.data;
  if (!message.isShown && (title || body)) {
    const language = languageInForce(await persistentStorage.language.getPromise());
    await phoneNotifications.show({ title, body, data: rest }, channelNames[language]);
  }
  firebaseLogEvent('push_tracking', {
    sourceSystem: rest.trackingId ? 'Dynamic' : 'Adobe',
    timeStamp: new Date().toISOString(),
    messageId: message.messageId,
    body: message.body ?? body,
    contactId: persistentStorage.profile.get()?.primaryContactId,
  });
}
