/** The phone's permission to show push messages. */
export type PushPermission = {
  isGiven: () => Promise<boolean>;
  /** Whether the phone can still ask. After a final answer it no longer does. */
  mayAsk: () => Promise<boolean>;
  /** Asks if the phone still allows it. Returns whether the permission is given. */
  ask: () => Promise<boolean>;
  /** Opens the app's page in the phone's settings, where the visitor can change the answer. */
  openSettings: () => Promise<void>;
};
