export type Haptics = {
  /** One short tick: something has arrived. */
  tick: () => void;
};
