import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/hooks';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import {
  getKitchenTypeCategories,
  getPriceRangeCategories,
} from '@/features/park/places/foodCategories';
import { foodSelector } from '@/features/park/places/foodSlice';
import { TextView } from '@/ui/text/TextView';
import { condensed, Georgia } from '@/ui/theme/fonts';

type Props = {
  restaurant: Pick<FoodRecord, 'title' | 'pageTitle' | 'categories'>;
  /** A short text about the restaurant. */
  teaser?: string;
  /** Shows the price in golden capitals, for cards with booking. */
  goldPrice?: boolean;
};

/** The name, price range and kitchen of a restaurant, for cards. */
export function RestaurantLines({ restaurant, teaser, goldPrice = false }: Props) {
  const { title, pageTitle, categories } = restaurant;
  const name = pageTitle || title;
  const allCategories = useAppSelector(foodSelector.foodCategories);
  const ownCategories = allCategories.filter((one) =>
    categories.some(({ categoryId }) => categoryId === one.id),
  );
  const [price] = getPriceRangeCategories(ownCategories);
  const kitchens = getKitchenTypeCategories(ownCategories).map(({ label }) => label);
  return (
    <>
      <View style={styles.names}>
        <TextView
          adjustsFontSizeToFit
          caps
          noPadding
          // A single long word becomes smaller instead of being cut in two.
          numberOfLines={name?.includes(' ') ? 2 : 1}
          text={name}
          colorId="shopGrey"
          font={nameFont}
          style={styles.name}
        />
        {price && (
          <TextView
            noPadding
            caps={goldPrice}
            text={price.label}
            colorId={goldPrice ? 'gold' : 'shopGrey'}
            font={plainFont}
          />
        )}
      </View>
      {Boolean(teaser) && <Line text={teaser} colorId="shopGrey" />}
      <Line text={kitchens.join(', ')} colorId="gold" />
    </>
  );
}

const Line = (line: { text?: string; colorId: 'shopGrey' | 'gold' }) => (
  <TextView noPadding numberOfLines={1} font={italicFont} {...line} />
);

const nameFont = condensed(22, 26);
const plainFont = { ...Georgia.normal, fontSize: 13, lineHeight: 18 };
const italicFont = { ...Georgia.italic, fontSize: 15, lineHeight: 20 };

const styles = StyleSheet.create({
  names: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1 },
});
