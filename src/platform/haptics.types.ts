export type Haptics = {
  /** A short vibration: something has arrived. */
  tick: () => void;
  /** A long vibration: something was refused. */
  buzz: () => void;
};
