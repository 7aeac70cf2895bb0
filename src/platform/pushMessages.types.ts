/** A push message. Most messages from the park have all their content in `data`. */
export type PushMessage = {
  messageId?: string;
  body?: string;
  /** The phone itself shows the message when it arrives in the background. */
  isShown?: boolean;
  data: Record<string, string>;
  /** On iPhones the sender's fields may be one level deeper. */
  inner?: Record<string, string>;
};

export type PushListener = (message: PushMessage) => void;
export type StopListening = () => void;

/** The messaging service. */
export type PushMessages = {
  /** Called for messages that arrive in the background or while the app is closed. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void;
  /** The push token of this phone; undefined in a build without the service. */
  getToken: () => Promise<string | undefined>;
  onToken: (listener: (token: string) => void) => StopListening;
  /** The message whose tap started the app. */
  getLaunching: () => Promise<PushMessage | undefined>;
  /** Called when a tap on a message brings the running app to the front. */
  onOpened: (listener: PushListener) => StopListening;
  /** Called for messages that arrive while the app is open. The phone does not show them. */
  onReceived: (listener: PushListener) => StopListening;
};
