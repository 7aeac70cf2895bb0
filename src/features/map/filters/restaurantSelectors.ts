import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import { foodSelector } from '@/features/food/places/foodSlice';

import { filterSelector } from './filterSlice';
import { filterFoods } from './placeFilters';

/** The places to eat that pass the filter of the restaurant list. */
export const foodsRestaurantSelector = createAppSelector(
  [foodSelector.foods, filterSelector.getFoodRestaurantFilters],
  filterFoods,
);

/** Of places whose tables are booked in the app, those that pass the same filter. */
export const filteredTableBookingPlacesSelector = <Place extends { id: string }>(
  state: AppState,
  places: readonly Place[],
) => {
  const passing = new Set(foodsRestaurantSelector(state).map(({ id }) => id));
  return places.filter(({ id }) => passing.has(id));
};

/** Those whose tables are booked on a page of their own. */
export const foodsWithOtherBookingSystemSelector = createAppSelector(
  [foodsRestaurantSelector],
  (foods) =>
    foods.filter(
      ({ details, easyTableBookingPlaceToken }) => details.booking && !easyTableBookingPlaceToken,
    ),
);
