import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { SECOND } from '@/core/time/durations';
import { crashReporting } from '@/platform/crashReporting';

import { isFree, mayOpenNow } from './interruptions';

type PopUp = {
  isDue: boolean;
  /** For what only the phone can tell. Asked whenever the screen comes to the front. */
  isAllowed?: () => Promise<boolean>;
  /** How long the visitor must have had this screen in front, and done nothing else. */
  seconds?: number;
  open: () => void;
};

/**
 * Opens a pop-up that nobody has asked for. It waits for a moment in which it does not interrupt the
 * visitor. Several pop-ups come one after the other.
 */
export function useOpenByItself({ isDue, isAllowed, seconds = 5, open }: PopUp) {
  const isFocused = useIsFocused();
  const openNow = useEffectEvent(open);
  const ask = useEffectEvent(async () => !isAllowed || isAllowed());
  useEffect(() => {
    if (!isFocused || !isDue) return;
    let timer: ReturnType<typeof setInterval> | undefined;
    let isOver = false;
    let freeSeconds = 0;
    const look = () => {
      freeSeconds = isFree() ? freeSeconds + 1 : 0;
      if (freeSeconds < seconds || !mayOpenNow(seconds)) return;
      clearInterval(timer);
      openNow();
    };
    ask()
      .then((isWanted) => {
        if (isWanted && !isOver) timer = setInterval(look, SECOND);
      })
      .catch((error: unknown) => crashReporting.recordError(error, 'Pop-up'));
    return () => {
      isOver = true;
      clearInterval(timer);
    };
  }, [isDue, isFocused, seconds]);
}
