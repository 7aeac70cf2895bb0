const listeners = new Set<() => void>();

/** Tells `AboveScreens` when a sheet begins to open. */
export const screenOpenings = {
  report: () => listeners.forEach((onOpen) => onOpen()),
  /** Returns a function that stops listening. */
  listen: (onOpen: () => void) => {
    listeners.add(onOpen);
    return () => void listeners.delete(onOpen);
  },
};
