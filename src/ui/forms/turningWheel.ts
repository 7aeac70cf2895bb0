import { useEffect, useState } from 'react';

/** A wheel that was covered by another screen while it turned never says that it has stopped. */
const MAX_TURN_MS = 5000;

let stop: Promise<void> | undefined;

/** Ends when no date wheel turns any more and the chosen date is known. Undefined if none turns. */
export const waitForWheel = () => stop;

/**
 * For a date wheel on Android, which reports the chosen date half a second after it has stopped. Takes the
 * wheel's `onStateChange`.
 */
export function useTurningWheel() {
  const [isTurning, setTurning] = useState(false);
  // The clean-up runs after the screen has been drawn with the chosen date.
  useEffect(() => {
    if (!isTurning) return;
    let end = () => {};
    stop = new Promise((resolve) => (end = resolve));
    const timer = setTimeout(() => setTurning(false), MAX_TURN_MS);
    return () => {
      stop = undefined;
      clearTimeout(timer);
      end();
    };
  }, [isTurning]);
  return (state: 'spinning' | 'idle') => setTurning(state === 'spinning');
}
