import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { OtherBookingButton } from '@/features/food/booking/OtherBookingButton';
import type { BookingItem } from '@/features/food/booking/sortBookingItems';
import { TableBookingRow } from '@/features/food/booking/TableBookingRow';
import { RestaurantLines } from '@/features/food/restaurants/RestaurantLines';
import { useOpenRestaurant } from '@/features/food/restaurants/useOpenRestaurant';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

/** A restaurant in the list with its available times. */
export const RestaurantBookingListItem = memo(function RestaurantBookingListItem({
  restaurant,
}: {
  restaurant: BookingItem;
}) {
  const { title, pageTitle, details, easyTableBookingPlaceToken: token } = restaurant;
  const open = useOpenRestaurant(restaurant, 'Foodlist_book');
  return (
    <View style={styles.card}>
      <ButtonWrapper testID={title} onPress={open} style={styles.texts}>
        <RestaurantLines goldPrice restaurant={restaurant} />
      </ButtonWrapper>
      {details.booking && !token ? (
        <OtherBookingButton url={details.booking} />
      ) : (
        <TableBookingRow
          accordion
          placeToken={token}
          restaurantName={pageTitle || title}
          interestType="Foodlist_book"
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    ...boxShadowSmall,
    marginHorizontal: 20,
    marginBottom: 16,
    padding: 12,
    paddingTop: 0,
    borderRadius: 8,
    backgroundColor: colors.identity.white,
  },
  texts: { gap: 5, paddingVertical: 14 },
});
