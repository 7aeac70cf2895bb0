export type Position = { latitude: number; longitude: number };

/** The position of the phone. */
export type PhonePosition = {
  /** Reads the current position. Null without permission; rejects when there is no position. */
  read: () => Promise<Position | null>;
  /** Calls `onMove` after each move. Returns a function that ends this. Never asks for permission. */
  watch: (onMove: (position: Position) => void) => () => void;
};
