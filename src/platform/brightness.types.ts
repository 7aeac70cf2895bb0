/** Full brightness while a code is shown. */
export type Brightness = {
  raise: () => Promise<void>;
  /** Back to what the screen had before. */
  restore: () => Promise<void>;
};
