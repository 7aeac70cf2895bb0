import type { ReactElement } from 'react';

export type SheetListProps<Item> = {
  items: Item[];
  renderItem: (item: Item) => ReactElement;
  /** The rows are drawn again when this changes. */
  extraData?: unknown;
};
