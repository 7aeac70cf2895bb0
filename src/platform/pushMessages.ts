import type * as Messaging from '@react-native-firebase/messaging';
import {
  AndroidImportance,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

import type { PushMessages } from './pushMessages.types';
import { vendorSdk } from './vendorSdk';

const sdk = vendorSdk(
  'Push messages',
  'FIREBASE',
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  () => require('@react-native-firebase/messaging') as typeof Messaging,
);

const CHANNEL = 'GENERAL_UPDATES';

const texts = (data: Messaging.RemoteMessage['data']) =>
  Object.fromEntries(Object.entries(data ?? {}).map(([key, value]) => [key, String(value)]));

export const pushMessages: PushMessages = {
  setBackgroundHandler: (handler) => {
    const loaded = sdk();
    loaded?.setBackgroundMessageHandler(
      loaded.getMessaging(),
      ({ messageId, data, notification }) =>
        handler({ messageId, body: notification?.body, data: texts(data) }),
    );
  },
  show: async (content) => {
    // A channel that exists stays as its owner has set it.
    await setNotificationChannelAsync(CHANNEL, {
      name: 'Local Channel',
      importance: AndroidImportance.DEFAULT,
    });
    await scheduleNotificationAsync({ content, trigger: { channelId: CHANNEL } });
  },
};
