export type BackButton = {
  /** Of several listeners the youngest is asked first; `true` ends the matter. */
  listen: (onPress: () => boolean) => { remove: () => void };
};
