import { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useAppSelector } from '@/core/store/hooks';
import { categoryTitles } from '@/features/map/map/categoryTitles';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

import { BackButton } from './BackButton';
import { Folding } from './Folding';
import { useSheet } from './sheetContext';
import { SheetSpacer } from './SheetSpacer';
import { ShowMapButton } from './ShowMapButton';

type Props = {
  place?: Pick<InterestPoint, 'title' | 'pageTitle'>;
  children?: ReactNode;
};

/**
 * The frame of a place's screen in the map's sheet. Its key is the place's id, so that each place
 * starts at the top.
 */
export function SheetPage({ place, children }: Props) {
  const { isPage } = useSheet();
  return (
    <View style={styles.fill}>
      {!isPage && (
        <Folding height={HANDLE_GAP + 48 + CONTENT_GAP} rest={CONTENT_GAP}>
          <Head name={place?.pageTitle || place?.title} />
        </Folding>
      )}
      <BottomSheetScrollView
        focusHook={useFocusEffect}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, isPage && styles.page]}
      >
        <SheetSpacer />
        {children}
      </BottomSheetScrollView>
      <ShowMapButton />
    </View>
  );
}

/**
 * Browsers give a touch that is less than 16 points away from a button to that button. Without this
 * gap, a finger on the middle of the handle would not move the sheet.
 */
const HANDLE_GAP = 16;

/** The gap above the content. It is part of the head, which would cut off the button's shadow. */
const CONTENT_GAP = 10;

/**
 * At its lowest position the sheet only shows this part, so the button moves up and aside for the
 * place's name.
 */
function Head({ name }: { name?: string }) {
  const { index } = useSheet();
  const buttonOffset = useWindowDimensions().width / 2 - 41;
  const category = useAppSelector(showSelector.categories);
  const button = useAnimatedStyle(() => ({
    transform: [
      { translateX: interpolate(index.get(), [0, 0.5], [-buttonOffset, 0], 'clamp') },
      { translateY: interpolate(index.get(), [0, 0.5], [0, HANDLE_GAP], 'clamp') },
    ],
  }));
  const words = useAnimatedStyle(() => ({
    opacity: interpolate(index.get(), [0, 0.5], [1, 0], 'clamp'),
  }));
  return (
    <>
      <Animated.View style={button}>
        <BackButton target={categoryTitles[category]} />
      </Animated.View>
      <Animated.View aria-hidden style={[styles.name, words]}>
        <TextView
          adjustsFontSizeToFit
          caps
          center
          noPadding
          numberOfLines={1}
          text={name}
          colorId="shopGrey"
          font={font}
        />
      </Animated.View>
    </>
  );
}

const font = condensed(24, 42);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: 110 },
  page: { paddingTop: CONTENT_GAP },
  name: { position: 'absolute', right: 70, left: 70, pointerEvents: 'none' },
});
