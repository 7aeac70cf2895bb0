import { assembleOpeningHoursPeriods } from '@/features/map/places/assembleOpeningHoursPeriods';
import type { InterestPoint } from '@/features/map/places/interestPoint';
import { assembleData, assemblePage, assemblePageDetails } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { FoodWire } from './foodWire';

/** The lists of categories that a place comes with, each with the number that marks its members. */
const foodCategories = {
  business: { id: 0, serverKey: 'BusinessCategories' },
  discount: { id: 1, serverKey: 'DiscountCategories' },
  food: { id: 2, serverKey: 'FoodCategories' },
  kitchen: { id: 3, serverKey: 'KitchenCategories' },
  number: { id: 4, serverKey: 'NumberOfPeople' },
  price: { id: 5, serverKey: 'PriceCategories' },
  private: { id: 6, serverKey: 'PrivateCategories' },
  special: { id: 7, serverKey: 'SpecialConditions' },
} as const;

const assembleFood = (known: { key?: number }, wire: FoodWire) => ({
  ...assemblePage(known, wire),
  details: {
    ...assemblePageDetails(wire),
    booking: wire.Booking,
    email: wire.Email,
    phone: wire.Phone,
    smileyLink: wire.SmileyLink,
    website: wire.Website,
  },
  /** Its tables are booked in the app. */
  easyTableBookingPlaceToken: wire.EasyTableBookingPlaceToken,
  OpeningHoursPeriods: assembleOpeningHoursPeriods(wire.OpeningHoursPeriods),
  categories: Object.values(foodCategories).flatMap(({ id, serverKey }) =>
    (wire[serverKey] ?? []).map((categoryId) => ({ categoryId, type: id })),
  ),
  menus: (wire.MenuItems ?? []).map(({ Text, FoodMenuId }) => ({ text: Text, id: FoodMenuId })),
});

/** A place to eat. */
export type FoodRecord = ReturnType<typeof assembleFood> & Pick<InterestPoint, 'distanceToUser'>;

/** By character code, as the park's lists have always been. Sorts the list itself. */
const sortFoodsByTitle = (foods: FoodRecord[]) =>
  foods.sort(({ title: a = '' }, { title: b = '' }) => (a < b ? -1 : 1));

export const assembleFoods = (answer: ListWire<FoodWire>, stored: FoodRecord[]) =>
  sortFoodsByTitle(assembleData(answer, stored, assembleFood));
