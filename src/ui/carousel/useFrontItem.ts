import { useState } from 'react';

export type FrontItem<Item> = {
  item: Item | undefined;
  /** Starts at 0; also 0 in an empty row. */
  index: number;
  bringToFront: (index: number) => void;
};

/**
 * The item of a row that is in front. The carousel, its dots and the buttons for the item share it.
 * It is remembered by its key, so it stays in front when items are added or removed.
 */
export function useFrontItem<Item>(
  items: readonly Item[],
  keyOf: (item: Item, index: number) => string,
  startIndex = 0,
): FrontItem<Item> {
  const [last, setLast] = useState<{ key?: string; index: number }>({ index: startIndex });
  const found = items.findIndex((item, index) => keyOf(item, index) === last.key);
  const nearest = Math.max(0, Math.min(last.index, items.length - 1));
  const index = found < 0 ? nearest : found;
  return {
    item: items[index],
    index,
    bringToFront: (next) => {
      const item = items[next];
      if (item !== undefined) setLast({ key: keyOf(item, next), index: next });
    },
  };
}
