import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { reportWithPlace } from '@/features/park/area/parkLocation';
import { filterActions, filterSelector } from '@/features/park/filters/filterSlice';
import {
  foodKitchenFilters,
  foodTypeFilters,
  getChips,
} from '@/features/park/filters/keywordTables';
import { getKitchenTypeCategories } from '@/features/park/places/foodCategories';
import { foodSelector } from '@/features/park/places/foodSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { Button } from '@/ui/buttons/Button';
import { ChipRow } from '@/ui/controls/ChipRow';
import { Separator } from '@/ui/lists/Separator';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

const sections = [
  { textId: 'FilterBottomsheetType', filters: foodTypeFilters },
  { textId: 'FilterBottomsheetKitchen', filters: foodKitchenFilters },
] as const;

/**
 * Filters the list of restaurants. The list changes only when the visitor presses the button for
 * results.
 */
export function FoodFilterScene() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const getText = useGetText();
  const selected = useAppSelector(filterSelector.getFoodRestaurantPreviewFilters);
  const keywords = useAppSelector(rideSelector.getKeywords);
  const categories = useAppSelector(foodSelector.foodCategories);
  const words = [...keywords, ...getKitchenTypeCategories(categories)];
  useEffect(
    () => () => void dispatch(filterActions.resetFoodRestaurantPreviewFilters()),
    [dispatch],
  );

  const showResults = () => {
    const labels = selected.flatMap((id) => words.find((word) => word.id === id)?.label || []);
    dispatch(filterActions.commitFoodRestaurantPreviewFilters());
    navigation.goBack();
    reportWithPlace((inVelora) =>
      trackingServices.trackFilterShowResults('FOOD_FILTER_SCENE', labels, inVelora),
    );
  };
  return (
    <UISelectSlider contentContainerStyle={styles.panel}>
      <View style={styles.sections}>
        {sections.map(({ textId, filters }) => (
          <View key={textId} style={styles.section}>
            <Separator noMargin textId={textId} fontColor={colors.identity.greyExtraLight} />
            <ChipRow
              chips={getChips(filters, words)}
              selected={selected}
              onChange={(ids) => dispatch(filterActions.setFoodRestaurantFilters(ids))}
            />
          </View>
        ))}
      </View>
      <View style={styles.bar}>
        <Button
          theme="transparent"
          titleId="FilterBottomsheetClearResults"
          outerStyle={styles.button}
          onPress={() => dispatch(filterActions.resetFoodRestaurantFilters())}
        />
        <Button
          title={getText('FilterBottomsheetShowResults').replace(/ ?\{placeholder\.results\}/, '')}
          outerStyle={styles.button}
          onPress={showResults}
        />
      </View>
    </UISelectSlider>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: 30, paddingBottom: 0 },
  sections: { gap: 26, marginHorizontal: 20, marginBottom: 30 },
  section: { gap: 14 },
  bar: {
    ...boxShadow,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 70,
    gap: 10,
    paddingHorizontal: 14,
    backgroundColor: colors.identity.white,
  },
  button: { flex: 1, maxWidth: 168 },
});
