import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BackButton } from './BackButton';
import { Folding } from './Folding';
import { useSheet } from './sheetContext';
import { SheetSpacer } from './SheetSpacer';
import { ShowMapButton } from './ShowMapButton';

/** The frame of a place's screen in the map's sheet. */
export function SheetPage({ children }: { children: ReactNode }) {
  const { isPage } = useSheet();
  return (
    <View style={styles.fill}>
      {!isPage && (
        <Folding height={48}>
          <BackButton />
        </Folding>
      )}
      <BottomSheetScrollView
        focusHook={useFocusEffect}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <SheetSpacer />
        {children}
      </BottomSheetScrollView>
      <ShowMapButton />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingTop: 10, paddingBottom: 110 },
});
