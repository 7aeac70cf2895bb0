import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useId, useLayoutEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { BookingItem } from '@/features/food/booking/sortBookingItems';
import { searchTables } from '@/features/food/booking/tableBookingActions';
import { tableBookingSelector } from '@/features/food/booking/tableBookingSlice';
import { RestaurantListItem } from '@/features/food/restaurants/RestaurantListItem';
import { filterActions, filterSelector } from '@/features/park/filters/filterSlice';
import { ALL_PLACES, BOOKING, foodSelector, switchFoodTab } from '@/features/park/places/foodSlice';
import { appStateService } from '@/platform/appStateService';
import { reloadActions } from '@/server/cache/reloadActions';
import { useStaleReload } from '@/server/cache/useStaleReload';
import { usePageRoom } from '@/ui/layout/pageRoom';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { TextPlain } from '@/ui/text/TextPlain';
import { useStatusBar } from '@/ui/theme/useStatusBar';

import { FoodFilterHeaderRight } from './FoodFilterHeaderRight';
import { FoodListHeader } from './FoodListHeader';
import { RestaurantBookingListItem } from './RestaurantBookingListItem';
import { foodsRestaurantSelector } from './restaurantSelectors';
import { useBookingItems } from './useBookingItems';

/** All restaurants, or those where a table can be booked. */
export function FoodListScene() {
  const dispatch = useAppDispatch();
  const room = usePageRoom('floating');
  const isBooking = useAppSelector(foodSelector.foodTab) === BOOKING;
  const restaurants = useAppSelector(foodsRestaurantSelector);
  const bookingItems = useBookingItems();
  const refresh = useStaleReload('reloadFood');
  useStatusBar();
  useFilterButton();
  useEffect(refresh, [refresh]);
  useResetOnLeave();
  useNewSearchOnReturn(isBooking);

  return (
    <View style={styles.fill}>
      <SceneBackground />
      <FlatList<BookingItem>
        data={isBooking ? bookingItems : restaurants}
        keyExtractor={({ id }) => `${id}_${isBooking}`}
        renderItem={isBooking ? renderBookable : renderPlace}
        initialNumToRender={4}
        maxToRenderPerBatch={3}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={room}
        refreshControl={
          <RefreshControl
            refreshing={false}
            tintColor="transparent"
            progressViewOffset={room.paddingTop}
            onRefresh={() => dispatch(isBooking ? searchTables() : reloadActions.reloadFood())}
          />
        }
        ListHeaderComponent={<FoodListHeader isBooking={isBooking} />}
        ListEmptyComponent={<NoMatch isBooking={isBooking} />}
      />
    </View>
  );
}

const renderPlace = ({ item }: { item: BookingItem }) => <RestaurantListItem restaurant={item} />;
const renderBookable = ({ item }: { item: BookingItem }) => (
  <RestaurantBookingListItem restaurant={item} />
);

/** For example, no café takes bookings. Says nothing as long as tables are searched for. */
function NoMatch({ isBooking }: { isBooking: boolean }) {
  const isFiltered = useAppSelector(filterSelector.getFoodRestaurantFilters).length > 0;
  const hasTables = useAppSelector(tableBookingSelector.isUpToDate);
  return isFiltered && (hasTables || !isBooking) ? (
    <TextPlain center textId="RestaurantFilterEmpty" style={styles.empty} />
  ) : null;
}

/** Set here and not in the navigator, which would load the button when the app starts. */
function useFilterButton() {
  const navigation = useNavigation();
  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <FoodFilterHeaderRight /> }),
    [navigation],
  );
}

/** When the visitor leaves, resets the filter and the tab for the next visit. */
function useResetOnLeave() {
  const dispatch = useAppDispatch();
  useEffect(
    () => () => {
      dispatch(filterActions.resetFoodRestaurantFilters());
      dispatch(switchFoodTab(ALL_PLACES));
    },
    [dispatch],
  );
}

const LONG_AWAY_MINUTES = 15;

/**
 * Searches again when the user returns after at least 15 minutes. If another tab is in front then, it
 * waits until the user sees the tables: the search covers the screen.
 */
function useNewSearchOnReturn(isBooking: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [isOld, setIsOld] = useState(false);
  const host = `table-booking-time${useId()}`;
  useEffect(() => {
    if (!isBooking) return;
    appStateService.addToForegroundListener(host, () => setIsOld(true), LONG_AWAY_MINUTES);
    return () => appStateService.removeFromForegroundListener(host);
  }, [host, isBooking]);
  useEffect(() => {
    if (!isOld || !isFocused) return;
    setIsOld(false);
    dispatch(searchTables());
  }, [dispatch, isFocused, isOld]);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { marginHorizontal: 40 },
});
