import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

const MINUTE = 60_000;

/**
 * The time as of the last full look: new with every return to the screen and every minute on it, for
 * shows end and days begin while a visitor looks. A phone that was asleep catches up at once.
 */
export function useMinute(): number {
  const [now, setNow] = useState(() => Date.now());
  useFocusEffect(
    useCallback(() => {
      const look = () => setNow(Date.now());
      look();
      const timer = setInterval(look, MINUTE);
      return () => clearInterval(timer);
    }, []),
  );
  return now;
}
