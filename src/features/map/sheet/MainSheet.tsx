import { useEffect, useMemo, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { RestaurantListItem } from '@/features/food/restaurants/RestaurantListItem';
import { categoryFilters } from '@/features/map/filters/categoryFilters';
import { showSelector } from '@/features/map/map/categoryToShowSlice';
import { RideListItem } from '@/features/map/rides/RideListItem';
import { useRideHours } from '@/features/park/openingHours/useRideHours';
import type { FoodRecord } from '@/features/park/places/assembleFoods';
import type { Ride } from '@/features/park/places/assembleRides';
import {
  Categories,
  HandleFilterCategories,
  type Category,
} from '@/features/park/places/categories';
import type { InterestPoint } from '@/features/park/places/interestPoint';
import { sortInterestPointByAlphabetOrDistance } from '@/features/park/places/sortPlaces';

import { bottomSheetHandleFilterSelector } from './bottomSheetHandleFilterSlice';
import { CategoryHeader } from './CategoryHeader';
import { LocationServiceListItem } from './LocationServiceListItem';
import { useSheet } from './sheetContext';
import { SheetList } from './SheetList';
import { ShowMapButton } from './ShowMapButton';

/** The first screen of the map's sheet: the list of places on the map. */
export function MainSheet() {
  const category = useAppSelector(showSelector.categories);
  const chosenOrder = useAppSelector(bottomSheetHandleFilterSelector.selectedFilter);
  const hasDistances = useAppSelector(showSelector.showAlphabetOrDistance);
  const order = hasDistances ? chosenOrder : HandleFilterCategories.FILTER_BY_ALPHABETICAL_ORDER;
  const places = useAppSelector(categoryFilters[category].places);
  const sorted = useMemo(
    () => sortInterestPointByAlphabetOrDistance([...places], order, category),
    [places, order, category],
  );
  const List = lists[category];
  useResetFilters(category);
  return (
    <View style={styles.fill}>
      <CategoryHeader />
      {/* Another category or sort order starts at the top. */}
      <List key={`${category} ${order}`} places={sorted} />
      <ShowMapButton />
    </View>
  );
}

/**
 * Selecting a category resets its filter. The map of a single page does not, as it would change the
 * map below it.
 */
function useResetFilters(category: Category) {
  const dispatch = useAppDispatch();
  const { isPage } = useSheet();
  useEffect(() => {
    if (!isPage) categoryFilters[category].clear().forEach(dispatch);
  }, [dispatch, category, isPage]);
}

type List = (props: { places: InterestPoint[] }) => ReactElement | null;

function RideList({ places }: { places: InterestPoint[] }) {
  const getClosed = useRideHours();
  return (
    <SheetList
      items={places as Ride[]}
      extraData={getClosed}
      renderItem={(ride) => <RideListItem isMapView ride={ride} closed={getClosed(ride)} />}
    />
  );
}

const FoodList: List = ({ places }) => (
  <SheetList
    items={places as FoodRecord[]}
    renderItem={(restaurant) => <RestaurantListItem isMapView restaurant={restaurant} />}
  />
);

const LocationList: List = ({ places }) => (
  <SheetList
    items={places}
    renderItem={(location) => <LocationServiceListItem location={location} />}
  />
);

const lists: Record<Category, List> = {
  [Categories.RIDES]: RideList,
  [Categories.FOOD_AND_DRINK]: FoodList,
  [Categories.SERVICE]: LocationList,
  [Categories.SCENES]: LocationList,
  [Categories.ZUL]: () => null,
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
