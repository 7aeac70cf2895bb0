import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { MINUTE } from './durations';

const thisMinute = () => Math.floor(Date.now() / MINUTE) * MINUTE;

/**
 * The current time in full minutes. It updates while the screen is in front, because shows may end
 * and a new day may begin, and at once when the user returns.
 */
export function useMinute(): number {
  const [minute, setMinute] = useState(thisMinute);
  useFocusEffect(
    useCallback(() => {
      const update = () => setMinute(thisMinute());
      update();
      const timer = setInterval(update, MINUTE);
      return () => clearInterval(timer);
    }, []),
  );
  return minute;
}
