import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect } from 'react';

import { perRun } from '@/platform/perRun';
import { speech } from '@/platform/speech';

/** The screens whose title was said, by the key of their route. */
const said = perRun(() => new Set<string>());

/** Lets a phone say the first title of each screen once. */
export function useSpokenTitle(title: string | undefined) {
  const screen = use(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!screen || !title || said().has(screen)) return;
    said().add(screen);
    speech.sayOpened(title);
  }, [screen, title]);
}
