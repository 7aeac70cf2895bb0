import type { PushListener, PushMessage, StopListening } from './pushMessages.types';

/** The notifications on the phone itself, whoever has sent or shown them. */
export type PhoneNotifications = {
  /** Puts one of our own on the phone; a tap brings the data along. */
  show: (notification: {
    title: string;
    body: string;
    data: Record<string, string>;
  }) => Promise<void>;
  /** The one whose tap started the app. */
  getLaunching: () => PushMessage | undefined;
  listen: (listeners: { onOpened: PushListener; onReceived: PushListener }) => StopListening;
  /** An iPhone's own address for messages, beside that of the service; nothing elsewhere. */
  onDeviceToken: (listener: (token: string) => void) => StopListening;
};
