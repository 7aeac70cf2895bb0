import type { PushListener, PushMessage, StopListening } from './pushMessages.types';

/** All notifications on the phone, from any sender. */
export type PhoneNotifications = {
  /**
   * Shows a notification. When it is tapped, the app gets `data`. Android's settings list such
   * notifications under the name of the channel.
   */
  show: (
    notification: { title: string; body: string; data: Record<string, string> },
    channelName: string,
  ) => Promise<void>;
  /** The notification whose tap started the app. */
  getLaunching: () => PushMessage | undefined;
  listen: (listeners: { onOpened: PushListener; onReceived: PushListener }) => StopListening;
  /** Called with the device token of an iPhone. Never called on other systems. */
  onDeviceToken: (listener: (token: string) => void) => StopListening;
};
