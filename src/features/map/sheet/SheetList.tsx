import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import type { ReactElement } from 'react';

import { SheetSpacer } from './SheetSpacer';

type Props<Item> = {
  items: Item[];
  renderItem: (item: Item) => ReactElement;
  /** Draws the rows anew when it changes. */
  extraData?: unknown;
};

/** A list inside the map's sheet: a drag at its top moves the sheet. */
export function SheetList<Item extends { id: string }>({
  items,
  renderItem,
  extraData,
}: Props<Item>) {
  const renderScrollComponent = useBottomSheetScrollableCreator({ focusHook: useFocusEffect });
  return (
    <FlashList
      data={items}
      extraData={extraData}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderItem(item)}
      renderScrollComponent={renderScrollComponent}
      showsVerticalScrollIndicator={false}
      // Else the row in view stays when the order changes, and the nearest place is out of sight.
      maintainVisibleContentPosition={atTheTop}
      ListHeaderComponent={SheetSpacer}
      contentContainerStyle={padding}
    />
  );
}

const atTheTop = { disabled: true };

/** The last row stays clear of the button that floats over the list. */
const padding = { paddingTop: 8, paddingBottom: 110 };
