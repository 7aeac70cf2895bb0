import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Picture } from '@/ui/content/Picture';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

import { RestaurantLines } from './RestaurantLines';
import { useOpenRestaurant } from './useOpenRestaurant';

type Props = { restaurant: FoodRecord; isMapView?: boolean };

/** A restaurant in a list. In the map's sheet, its page opens in the sheet. */
export const RestaurantListItem = memo(function RestaurantListItem({
  restaurant,
  isMapView = false,
}: Props) {
  const open = useOpenRestaurant(restaurant, isMapView ? 'List' : 'Foodlist_alle');
  return (
    <ButtonWrapper testID={restaurant.title} onPress={open} style={styles.card}>
      <Picture url={restaurant.introductionImage} style={styles.picture} />
      <View style={styles.texts}>
        <RestaurantLines restaurant={restaurant} teaser={restaurant.details.pageManchet} />
      </View>
    </ButtonWrapper>
  );
});

const styles = StyleSheet.create({
  card: {
    ...boxShadowSmall,
    marginHorizontal: 20,
    marginBottom: 16,
    borderRadius: 8,
    backgroundColor: colors.identity.white,
  },
  picture: { height: 140, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { minHeight: 100, justifyContent: 'center', gap: 5, padding: 14 },
});
