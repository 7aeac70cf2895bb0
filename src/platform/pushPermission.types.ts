/** The phone's leave to show push messages. */
export type PushPermission = {
  isGiven: () => Promise<boolean>;
  /** Whether the phone would still put its question; after a final answer it stays silent. */
  mayAsk: () => Promise<boolean>;
  /** Puts the question, if it still may, and gives whether there is leave now. */
  ask: () => Promise<boolean>;
  /** Opens the app's page in the phone's settings, where any answer can be changed. */
  openSettings: () => Promise<void>;
};
