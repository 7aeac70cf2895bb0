export type Position = { latitude: number; longitude: number };

/** Where the phone is. */
export type PhonePosition = {
  /** One fresh reading. Nothing when the visitor does not allow it; an error when none can be had. */
  read: () => Promise<Position | null>;
  /** Tells of every move, until the returned function ends it. It never asks for permission. */
  watch: (onMove: (position: Position) => void) => () => void;
};
