/** A push message; the park's own messages say everything in their data. */
export type PushMessage = {
  messageId?: string;
  body?: string;
  data: Record<string, string>;
  /** An iPhone can hand over the data with the sender's own fields one level deeper. */
  inner?: Record<string, string>;
};

export type PushListener = (message: PushMessage) => void;
export type StopListening = () => void;

/** The service that brings messages to the phone. */
export type PushMessages = {
  /** Runs for what arrives while the app is closed or behind others; there may be no screen. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void;
  /** Where messages reach this phone; nothing in a build without the service. */
  getToken: () => Promise<string | undefined>;
  onToken: (listener: (token: string) => void) => StopListening;
  /** The message whose tap started the app. */
  getLaunching: () => Promise<PushMessage | undefined>;
  /** Taps that bring the running app to the front. */
  onOpened: (listener: PushListener) => StopListening;
  /** What arrives while the app is in front; the phone shows nothing of it. */
  onReceived: (listener: PushListener) => StopListening;
};
