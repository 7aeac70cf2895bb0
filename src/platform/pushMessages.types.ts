/** A push message; the park's own messages say everything in their data. */
export type PushMessage = {
  messageId?: string;
  body?: string;
  data: Record<string, string>;
};

export type PushMessages = {
  /** Runs for what arrives while the app is closed or behind others; there may be no screen. */
  setBackgroundHandler: (handler: (message: PushMessage) => Promise<void>) => void;
  /** Puts a notification of our own on the phone; a tap brings the data along. */
  show: (notification: {
    title: string;
    body: string;
    data: Record<string, string>;
  }) => Promise<void>;
};
