import type * as Messaging from '@react-native-firebase/messaging';

import { toTexts } from './pushData';
import type { PushListener, PushMessage, PushMessages, StopListening } from './pushMessages.types';
import { vendorSdk } from './vendorSdk';

const service = vendorSdk('Push messages', 'FIREBASE', () => {
  // eslint-disable-next-line @typescript-eslint/no-require-imports -- only where there is a key
  const sdk = require('@react-native-firebase/messaging') as typeof Messaging;
  return { sdk, messaging: sdk.getMessaging() };
});

const toMessage = ({ messageId, data, notification }: Messaging.RemoteMessage): PushMessage => ({
  messageId,
  body: notification?.body,
  isShown: Boolean(notification),
  data: toTexts(data),
});

type Run<Result> = (sdk: typeof Messaging, messaging: Messaging.Messaging) => Result;

const withMessaging = <Result>(run: Run<Result>): Result | undefined => {
  const loaded = service();
  return loaded ? run(loaded.sdk, loaded.messaging) : undefined;
};

const listen = (run: Run<StopListening>) => withMessaging(run) ?? (() => {});

/** Ignores messages that were not shown on the phone: the visitor cannot have tapped them. */
const ifShown = (listener: PushListener) => (message: Messaging.RemoteMessage) => {
  if (message.notification) listener(toMessage(message));
};

export const pushMessages: PushMessages = {
  setBackgroundHandler: (handler) =>
    withMessaging((sdk, messaging) =>
      sdk.setBackgroundMessageHandler(messaging, (message) => handler(toMessage(message))),
    ),
  getToken: async () => withMessaging((sdk, messaging) => sdk.getToken(messaging)),
  onToken: (listener) => listen((sdk, messaging) => sdk.onTokenRefresh(messaging, listener)),
  getLaunching: async () => {
    const message = await withMessaging((sdk, messaging) => sdk.getInitialNotification(messaging));
    return message?.notification ? toMessage(message) : undefined;
  },
  onOpened: (listener) =>
    listen((sdk, messaging) => sdk.onNotificationOpenedApp(messaging, ifShown(listener))),
  onReceived: (listener) =>
    listen((sdk, messaging) => sdk.onMessage(messaging, (message) => listener(toMessage(message)))),
};
