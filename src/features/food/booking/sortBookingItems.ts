import type { FoodRecord } from '@/features/park/places/assembleFoods';

import type { TableBookingPlace } from './tableBookingSlice';

export type BookingItem = FoodRecord | TableBookingPlace;

const firstTime = (item: BookingItem) =>
  'availableTimes' in item ? item.availableTimes[0]?.time : undefined;

/**
 * Restaurants with available tables first, then those with their own booking system, then full
 * ones.
 */
const rank = (item: BookingItem) => {
  if (firstTime(item)) return 0;
  return item.easyTableBookingPlaceToken ? 2 : 1;
};

const nameOf = ({ pageTitle, title = '' }: BookingItem) => pageTitle || title;

/** Sorts by the earliest available table. */
export const byFirstTable = (a: BookingItem, b: BookingItem) =>
  rank(a) - rank(b) ||
  (firstTime(a) ?? '').localeCompare(firstTime(b) ?? '') ||
  nameOf(a).localeCompare(nameOf(b), 'da');
