import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  AndroidImportance,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  type Notification,
} from 'expo-notifications';
import { Platform } from 'react-native';

import type { PhoneNotifications } from './phoneNotifications.types';
import { toTexts } from './pushData';
import type { PushMessage } from './pushMessages.types';

const CHANNEL = 'GENERAL_UPDATES';

/** The field in which an iPhone gets the message id of the messaging service. */
const SERVICE_ID = 'gcm.message_id';

function toMessage({ request: { identifier, content, trigger } }: Notification): PushMessage {
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  const sent = push?.payload ?? push?.remoteMessage?.data ?? content.data ?? {};
  const inner = 'data' in sent ? sent.data : undefined;
  const data = toTexts(sent);
  return {
    messageId: data[SERVICE_ID] || push?.remoteMessage?.messageId || identifier,
    body: content.body ?? undefined,
    data,
    inner: inner && typeof inner === 'object' ? toTexts(inner) : undefined,
  };
}

export const phoneNotifications: PhoneNotifications = {
  show: async (content, name) => {
    // If the channel exists, the visitor's settings for it do not change.
    await setNotificationChannelAsync(CHANNEL, {
      name,
      importance: AndroidImportance.DEFAULT,
    });
    await scheduleNotificationAsync({ content, trigger: { channelId: CHANNEL } });
  },
  getLaunching: () => {
    const response = getLastNotificationResponse();
    return response ? toMessage(response.notification) : undefined;
  },
  listen: ({ onOpened, onReceived }) => {
    const subscriptions = [
      addNotificationResponseReceivedListener(({ notification }) =>
        onOpened(toMessage(notification)),
      ),
      addNotificationReceivedListener((notification) => onReceived(toMessage(notification))),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  onDeviceToken: (listener) => {
    if (Platform.OS !== 'ios') return () => {};
    const subscription = addPushTokenListener(({ data }) => listener(String(data)));
    // Shows no question. It registers the phone with Apple, and then the listener is called.
    getDevicePushTokenAsync().catch(() => {});
    return () => subscription.remove();
  },
};
