/** Full brightness while a code is shown. */
export type Brightness = {
  raise: () => Promise<void>;
  /** Restores the previous brightness. */
  restore: () => Promise<void>;
};
