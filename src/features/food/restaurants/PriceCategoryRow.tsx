import { StyleSheet, View } from 'react-native';

import { useEqualSelector } from '@/core/store/hooks';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { getPriceRangeCategories } from '@/features/park/places/foodCategories';
import { foodSelector } from '@/features/park/places/foodSlice';
import { ArrowLink } from '@/ui/buttons/ArrowLink';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed, Georgia } from '@/ui/theme/fonts';

type Props = {
  categories?: FoodRecord['categories'];
  /** Opens the map. Without it there is no link to the map. */
  showLocation?: () => void;
};

/** The price range of a restaurant. Not shown if unknown. */
export function PriceCategoryRow({ categories = [], showLocation }: Props) {
  const price = useEqualSelector((state) =>
    getPriceRangeCategories(foodSelector.foodCategories(state)).find(({ id }) =>
      categories.some(({ categoryId }) => categoryId === id),
    ),
  );
  if (!price) return null;
  return (
    <View style={styles.row}>
      <View>
        <TextView noPadding textId="RestaurantPriceLevel" colorId="gold" font={caption} />
        <TextView noPadding text={price.label} colorId="shopGrey" font={label} />
      </View>
      {showLocation && <ArrowLink size="xl" titleId="EVENT_BUTTON_MAP" onPress={showLocation} />}
    </View>
  );
}

const caption = { ...Georgia.normal, fontSize: 13, lineHeight: 18 };
const label = condensed(20, 24);
const hairline = colors.toRgba(colors.identity.greyVeryLight, 0.3);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 33,
    paddingVertical: 14,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: hairline,
  },
});
