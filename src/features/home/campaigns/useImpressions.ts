import { useFocusEffect } from '@react-navigation/native';
import type { ViewToken } from '@shopify/flash-list';
import { useCallback, useRef } from 'react';

import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';

import { logHighlight } from './highlightEvents';

type Seen = { changed: ViewToken<FrontPageCampaign>[] };

/**
 * Reports each card once when it becomes visible. When the user returns to the screen, reports the
 * visible cards again. Pass the result to the list's `onViewableItemsChanged`.
 */
export function useImpressions() {
  const inView = useRef(new Map<string, () => void>());
  const reported = useRef(new Set<string>());

  useFocusEffect(
    useCallback(() => {
      reported.current = new Set(inView.current.keys());
      inView.current.forEach((report) => report());
    }, []),
  );

  return useCallback(({ changed }: Seen) => {
    for (const { item, index, isViewable } of changed) {
      inView.current.delete(item.id);
      if (!isViewable) continue;
      const report = () => logHighlight('impression', item, { highlight_index: String(index) });
      inView.current.set(item.id, report);
      if (reported.current.has(item.id)) continue;
      reported.current.add(item.id);
      report();
    }
  }, []);
}
