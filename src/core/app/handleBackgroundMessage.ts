import { firebaseLogEvent } from '../../engagement/tracking/firebaseAnalytics';
import { trackingServices } from '../../engagement/tracking/trackingServices';
import { pushMessages } from '../../platform/pushMessages';
import type { PushMessage } from '../../platform/pushMessages.types';
import { persistentStorage } from '../storage/persistentStorage';

/** Shows a message that arrives while nobody looks at the app. The store may never have been read. */
export async function handleBackgroundMessage({ messageId, body, data }: PushMessage) {
  const { _dId: deliveryId, _mId: broadlogId } = data;
  if (deliveryId || broadlogId) trackingServices.trackPush({ deliveryId, broadlogId, action: '7' });

  const { title = '', body: text = '', ...rest } = data;
  await pushMessages.show({ title, body: text, data: rest });
  firebaseLogEvent('push_tracking', {
    sourceSystem: rest.trackingId ? 'Dynamic' : 'Adobe',
    timeStamp: new Date().toISOString(),
    messageId,
    body: body ?? text,
    contactId: persistentStorage.profile.get()?.primaryContactId,
  });
}
