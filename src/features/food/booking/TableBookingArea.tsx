import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';

import { searchTables } from './tableBookingActions';
import { TableBookingRow } from './TableBookingRow';
import { TableBookingSearchButtons } from './TableBookingSearchButtons';
import { tableBookingSelector } from './tableBookingSlice';

type Props = { restaurant: FoodRecord; token: string; interestType?: string };

/** Table booking on a restaurant's page. */
export function TableBookingArea({ restaurant, token, interestType }: Props) {
  const { title, pageTitle } = restaurant;
  const dispatch = useAppDispatch();
  const hasSearched = useAppSelector(tableBookingSelector.hasPlaces);
  useEffect(() => {
    if (!hasSearched) dispatch(searchTables());
  }, [dispatch, hasSearched]);
  return (
    <View style={styles.area}>
      <Img gold imageConfig={images.decorFleurDown} style={styles.fleur} />
      <TableBookingSearchButtons
        pageName="FOOD_SCENE"
        restaurantName={pageTitle || title}
        interestType={interestType}
      />
      <TableBookingRow placeToken={token} restaurantName={title} interestType={interestType} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: { gap: 20, marginHorizontal: 33, marginBottom: 30 },
  fleur: { alignSelf: 'center' },
});
