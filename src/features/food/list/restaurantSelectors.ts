import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import { filterSelector } from '@/features/park/filters/filterSlice';
import { filterFoods } from '@/features/park/filters/placeFilters';
import { foodSelector } from '@/features/park/places/foodSlice';

/** Restaurants that match the filter of the restaurant list. */
export const foodsRestaurantSelector = createAppSelector(
  [foodSelector.foods, filterSelector.getFoodRestaurantFilters],
  filterFoods,
);

/** Restaurants that match the filter and take bookings in the app. */
export const filteredTableBookingPlacesSelector = <Place extends { id: string }>(
  state: AppState,
  places: readonly Place[],
) => {
  const passing = new Set(foodsRestaurantSelector(state).map(({ id }) => id));
  return places.filter(({ id }) => passing.has(id));
};

/** Restaurants that match the filter and take bookings on their own web page. */
export const foodsWithOtherBookingSystemSelector = createAppSelector(
  [foodsRestaurantSelector],
  (foods) =>
    foods.filter(
      ({ details, easyTableBookingPlaceToken }) => details.booking && !easyTableBookingPlaceToken,
    ),
);
