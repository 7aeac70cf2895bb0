export type Haptics = {
  /** One short tick: something has arrived. */
  tick: () => void;
  /** A long buzz: something was refused. */
  buzz: () => void;
};
