import { useMemo } from 'react';

import { useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { byFirstTable, type BookingItem } from '@/features/food/booking/sortBookingItems';
import { tableBookingSelector } from '@/features/food/booking/tableBookingSlice';

import {
  filteredTableBookingPlacesSelector,
  foodsWithOtherBookingSystemSelector,
} from './restaurantSelectors';

/**
 * Restaurants for booking: the results of the last search and those with their own booking system.
 */
export function useBookingItems(): BookingItem[] {
  const places = useEqualSelector((state) =>
    filteredTableBookingPlacesSelector(state, tableBookingSelector.places(state)),
  );
  const others = useAppSelector(foodsWithOtherBookingSystemSelector);
  return useMemo(() => [...places, ...others].sort(byFirstTable), [places, others]);
}
