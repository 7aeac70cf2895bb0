import { useFocusEffect } from '@react-navigation/native';
import type { ViewToken } from '@shopify/flash-list';
import { useCallback, useRef } from 'react';

import type { FrontPageCampaign } from '@/features/home/frontPage/assembleFrontPage';

import { logHighlight } from './highlightEvents';

/** A card that has left the list has no `item`. */
type Token = Omit<ViewToken<FrontPageCampaign>, 'item'> & { item?: FrontPageCampaign };
type Seen = { changed: Token[] };

const report = (card: FrontPageCampaign, index: number | null) =>
  logHighlight('impression', card, { highlight_index: String(index) });

/**
 * Reports each card once when it becomes visible. When the user returns to the screen, reports the
 * visible cards again. Pass the result to the list's `onViewableItemsChanged`.
 */
export function useImpressions() {
  /** By place in the list. */
  const inView = useRef(new Map<number | null, FrontPageCampaign>());
  const reported = useRef(new Set<string>());

  useFocusEffect(
    useCallback(() => {
      reported.current = new Set([...inView.current.values()].map(({ id }) => id));
      inView.current.forEach(report);
    }, []),
  );

  return useCallback(({ changed }: Seen) => {
    for (const { item, index, isViewable } of changed) {
      inView.current.delete(index);
      if (!isViewable || !item) continue;
      inView.current.set(index, item);
      if (reported.current.has(item.id)) continue;
      reported.current.add(item.id);
      report(item, index);
    }
  }, []);
}
