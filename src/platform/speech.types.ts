/** What a screen reader says without being asked. */
export type Speech = {
  /** Says a text on phones. A browser reads `role="alert"` and `liveText` by itself. */
  say: (text: string) => void;
  /** Says what has opened, such as an alert, where the phone does not do so by itself. */
  sayOpened: (text: string) => void;
  /** Props of a text that a browser reads again when it changes. */
  liveText: object;
};
