export type BackButton = {
  /** The newest listener is called first. If it returns `true`, the others are not called. */
  listen: (onPress: () => boolean) => { remove: () => void };
};
