import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import { Fragment } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import type { SheetListProps } from './SheetList.types';
import { SheetSpacer } from './SheetSpacer';

/**
 * A browser draws all rows, and in their order. The phones' list draws only those near the screen and
 * uses them again for others, so that the Tab key would jump between them and miss some.
 */
export function SheetList<Item extends { id: string }>({
  items,
  renderItem,
}: SheetListProps<Item>) {
  return (
    <BottomSheetScrollView
      focusHook={useFocusEffect}
      showsVerticalScrollIndicator={false}
      style={betweenButtons}
      contentContainerStyle={styles.content}
    >
      <SheetSpacer />
      {items.map((item) => (
        <Fragment key={item.id}>{renderItem(item)}</Fragment>
      ))}
    </BottomSheetScrollView>
  );
}

/** What has the keyboard's focus must not be behind the categories or the button for the map. */
const betweenButtons = { scrollPaddingTop: 70, scrollPaddingBottom: 100 } as ViewStyle;

const styles = StyleSheet.create({ content: { paddingTop: 8, paddingBottom: 110 } });
