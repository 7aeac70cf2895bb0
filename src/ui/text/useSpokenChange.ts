import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { speech } from '@/platform/speech';

/**
 * Lets a phone say a text when it differs from the last one, and its screen is in front. `undefined`
 * means that the new text is not known yet.
 */
export function useSpokenChange(text: string | undefined) {
  const isInFront = useIsFocused();
  const last = useRef(text);
  useEffect(() => {
    if (!text || text === last.current) return;
    if (last.current && isInFront) speech.say(text);
    last.current = text;
  }, [text, isInFront]);
}
