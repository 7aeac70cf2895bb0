export type BackButton = {
  /** In a browser, the button also leads back to the pages of other sites. */
  isOnlyForApp: boolean;
  /** The newest listener is called first. If it returns `true`, the others are not called. */
  listen: (onPress: () => boolean) => { remove: () => void };
};
