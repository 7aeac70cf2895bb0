import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useId, useState } from 'react';

import { appStateService } from '@/platform/appStateService';

import { MINUTE } from './durations';

const thisMinute = () => Math.floor(Date.now() / MINUTE) * MINUTE;

/**
 * The current time in full minutes. It updates while the screen is in front, because shows may end
 * and a new day may begin, and at once when the user returns to the screen or to the app.
 */
export function useMinute(): number {
  const [minute, setMinute] = useState(thisMinute);
  const host = useId();
  useFocusEffect(
    useCallback(() => {
      const update = () => setMinute(thisMinute());
      update();
      const timer = setInterval(update, MINUTE);
      appStateService.addToForegroundListener(host, update);
      return () => {
        clearInterval(timer);
        appStateService.removeFromForegroundListener(host);
      };
    }, [host]),
  );
  return minute;
}
