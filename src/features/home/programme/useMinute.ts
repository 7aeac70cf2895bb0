import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';

import { MINUTE } from '@/core/time/durations';

const thisMinute = () => Math.floor(Date.now() / MINUTE) * MINUTE;

/**
 * The time in full minutes, for as long as the screen is in front: shows end and days begin while a
 * visitor looks. A phone that was asleep catches up at once.
 */
export function useMinute(): number {
  const [minute, setMinute] = useState(thisMinute);
  useFocusEffect(
    useCallback(() => {
      const look = () => setMinute(thisMinute());
      look();
      const timer = setInterval(look, MINUTE);
      return () => clearInterval(timer);
    }, []),
  );
  return minute;
}
