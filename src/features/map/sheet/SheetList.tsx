import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';

import type { SheetListProps } from './SheetList.types';
import { SheetSpacer } from './SheetSpacer';

/** A list inside the map's sheet. Dragging it down at the top moves the sheet. */
export function SheetList<Item extends { id: string }>({
  items,
  renderItem,
  extraData,
}: SheetListProps<Item>) {
  const renderScrollComponent = useBottomSheetScrollableCreator({ focusHook: useFocusEffect });
  return (
    <FlashList
      data={items}
      extraData={extraData}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => renderItem(item)}
      renderScrollComponent={renderScrollComponent}
      showsVerticalScrollIndicator={false}
      // Otherwise the list keeps its scroll position when the order changes, and the nearest place
      // is not visible.
      maintainVisibleContentPosition={noPositionKeeping}
      ListHeaderComponent={SheetSpacer}
      contentContainerStyle={padding}
    />
  );
}

const noPositionKeeping = { disabled: true };

/** Leaves space below the last row for the button that floats over the list. */
const padding = { paddingTop: 8, paddingBottom: 110 };
