import BottomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { getTextWithPlaceholder } from '@/core/language/getText';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import { BackButton } from '@/features/map/sheet/BackButton';
import { CustomBackground, Indicator, noControl } from '@/features/map/sheet/SheetFrame';
import { reportWithPlace } from '@/features/park/area/parkLocation';
import {
  foodKitchenFilters,
  foodTypeFilters,
  getChips,
  informationTypeFilters,
  rideTypeFilters,
  sceneTypeFilters,
} from '@/features/park/filters/keywordTables';
import { Categories, type Category } from '@/features/park/places/categories';
import { foodSelector } from '@/features/park/places/foodSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { useHiddenScroll } from '@/platform/hiddenScroll';
import { Button } from '@/ui/buttons/Button';
import { ChipRow } from '@/ui/controls/ChipRow';
import { PageTitle } from '@/ui/text/PageTitle';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import { categoryFilters, resetAllFilters } from './categoryFilters';
import { Caption, RideFilterExtras } from './RideFilterExtras';

const types = {
  [Categories.RIDES]: rideTypeFilters,
  [Categories.FOOD_AND_DRINK]: foodTypeFilters,
  [Categories.SERVICE]: informationTypeFilters,
  [Categories.SCENES]: sceneTypeFilters,
  [Categories.ZUL]: [],
} satisfies Record<Category, unknown>;

/** The lower position is high enough to hide the map's own sheet. */
const snapPoints = ['57%', '95%'];

/**
 * Filters what the map shows. The map changes only when the visitor presses the button for results.
 */
export function MapFilterBottomSheetScene() {
  const dispatch = useAppDispatch();
  const category = useAppSelector(showSelector.categories);
  const filter = categoryFilters[category];
  const selected = useAppSelector(filter.preview);
  const words = useSentKeywords();
  const sheet = useRef<BottomSheet>(null);
  const open = useCallback(() => sheet.current?.snapToIndex(1), []);
  const box = useRef<View>(null);
  useHiddenScroll(box, open);
  const change = (ids: string[]) => dispatch(filter.setPreview(ids));

  useEffect(() => () => void dispatch(filter.resetPreview()), [dispatch, filter]);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <View ref={box} style={styles.fill}>
        <BottomSheet
          ref={sheet}
          {...noControl}
          index={0}
          snapPoints={snapPoints}
          enableDynamicSizing={false}
          backgroundComponent={CustomBackground}
          handleComponent={Indicator}
        >
          <BottomSheetScrollView
            showsVerticalScrollIndicator={false}
            style={aboveBar}
            contentContainerStyle={styles.content}
          >
            <View style={styles.head}>
              <View style={styles.back}>
                <BackButton />
              </View>
              <PageTitle size="xl" titleId="FilterBottomsheetTitle" />
            </View>
            <Caption textId="FilterBottomsheetType" />
            <ChipRow chips={getChips(types[category], words)} {...{ selected }} onChange={change} />
            {category === Categories.FOOD_AND_DRINK && (
              <>
                <Caption textId="FilterBottomsheetKitchen" />
                <ChipRow
                  chips={getChips(foodKitchenFilters, words)}
                  selected={selected}
                  onChange={change}
                />
              </>
            )}
            {category === Categories.RIDES && <RideFilterExtras />}
          </BottomSheetScrollView>
        </BottomSheet>
      </View>
      <ResultBar category={category} />
    </GestureHandlerRootView>
  );
}

/**
 * The keywords that the park has sent for filters. Kitchen types are sent with the food categories.
 */
function useSentKeywords() {
  const keywords = useAppSelector(rideSelector.getKeywords);
  const categories = useAppSelector(foodSelector.foodCategories);
  return [...keywords, ...categories];
}

/** Stays at the bottom while the sheet moves. */
function ResultBar({ category }: { category: Category }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const filter = categoryFilters[category];
  const { length: found } = useAppSelector(filter.previewPlaces);
  const selected = useAppSelector(filter.preview);
  const words = useSentKeywords();
  const isClosing = useRef(false);

  const showResults = () => {
    const labels = selected.flatMap((id) => words.find((word) => word.id === id)?.label ?? []);
    dispatch(filter.commit());
    if (!isClosing.current) navigation.goBack();
    isClosing.current = true;
    reportWithPlace((inVelora) =>
      trackingServices.trackFilterShowResults('MAP_FILTER_SCREEN', labels, inVelora, category),
    );
  };
  return (
    <View style={[styles.bar, { paddingBottom: bottom }]}>
      <Button
        theme="transparent"
        titleId="FilterBottomsheetClearResults"
        outerStyle={styles.button}
        onPress={() => resetAllFilters().forEach(dispatch)}
      />
      <Button
        title={getTextWithPlaceholder(getText, 'FilterBottomsheetShowResults', 'results', found)}
        outerStyle={styles.button}
        onPress={showResults}
      />
    </View>
  );
}

/** What the bar covers of the filter, in points. */
const BAR_SPACE = 130;
/** In a browser, what has the keyboard's focus must not be behind the bar. Phones ignore this. */
const aboveBar = { scrollPaddingBottom: BAR_SPACE } as ViewStyle;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 18, paddingTop: 4, paddingBottom: BAR_SPACE, paddingHorizontal: 20 },
  head: { justifyContent: 'center', minHeight: 50 },
  back: { position: 'absolute', left: 0, zIndex: 1 },
  bar: {
    ...boxShadow,
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    backgroundColor: colors.identity.white,
    elevation: 12,
  },
  button: { flex: 1, justifyContent: 'center', height: 70, paddingHorizontal: 10 },
});
