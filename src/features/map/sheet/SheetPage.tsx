import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/hooks';
import { categoryTitles } from '@/features/map/map/categoryTitles';
import { showSelector } from '@/features/map/places/categoryToShowSlice';

import { BackButton } from './BackButton';
import { Folding } from './Folding';
import { useSheet } from './sheetContext';
import { SheetSpacer } from './SheetSpacer';
import { ShowMapButton } from './ShowMapButton';

/** The frame of a place's screen in the map's sheet. With the place's id as its key, each place starts at the top. */
export function SheetPage({ children }: { children?: ReactNode }) {
  const { isPage } = useSheet();
  const category = useAppSelector(showSelector.categories);
  return (
    <View style={styles.fill}>
      {!isPage && (
        <Folding height={48}>
          <BackButton target={categoryTitles[category]} />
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
