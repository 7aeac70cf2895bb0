/** What makes a text that can be pressed reachable and usable with a keyboard. */
export type PressByKey = (press: () => void) => object;
