import { useMemo } from 'react';

import { useAppSelector, useEqualSelector } from '../../core/app/hooks';
import {
  filteredTableBookingPlacesSelector,
  foodsWithOtherBookingSystemSelector,
} from '../../map/filters/restaurantSelectors';
import { byFirstTable, type BookingItem } from '../booking/sortBookingItems';
import { tableBookingSelector } from '../booking/tableBookingSlice';

/** Where a table can be booked: what the last search found, and those that book elsewhere. */
export function useBookingItems(): BookingItem[] {
  const places = useEqualSelector((state) =>
    filteredTableBookingPlacesSelector(state, tableBookingSelector.places(state)),
  );
  const others = useAppSelector(foodsWithOtherBookingSystemSelector);
  return useMemo(() => [...places, ...others].sort(byFirstTable), [places, others]);
}
