import { readOpeningHoursPeriod } from '@/features/park/openingHours/assembleOpeningHoursPeriods';
import {
  assemblePages,
  pageDetailFields,
  pageFields,
  type PageOf,
} from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';
import { group, list, made, readList, recordOf, text, toText } from '@/server/records/readers';

import type { FoodWire, MenuItemWire } from './foodWire';
import type { InterestPoint } from './interestPoint';
import { byTitle } from './sortPlaces';

/** The server's lists of categories, each with the number that is stored for its entries. */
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

const readDetails = recordOf<FoodWire>()({
  ...pageDetailFields,
  booking: text('Booking'),
  email: text('Email'),
  phone: text('Phone'),
  smileyLink: text('SmileyLink'),
  website: text('Website'),
});

const readMenu = recordOf<MenuItemWire>()({ text: text('Text', ''), id: text('FoodMenuId', '') });

export const readFood = recordOf<FoodWire>()({
  ...pageFields,
  details: group(readDetails),
  /** Set if tables can be booked in the app. */
  easyTableBookingPlaceToken: text('EasyTableBookingPlaceToken'),
  OpeningHoursPeriods: list('OpeningHoursPeriods', readOpeningHoursPeriod),
  categories: made((wire: FoodWire) =>
    Object.values(foodCategories).flatMap(({ id, serverKey }) =>
      readList(wire[serverKey], toText).map((categoryId) => ({ categoryId, type: id })),
    ),
  ),
  menus: list('MenuItems', readMenu),
});

/** A restaurant or another place that sells food. */
export type FoodRecord = PageOf<typeof readFood> & Pick<InterestPoint, 'distanceToUser'>;

const assemble = assemblePages(readFood);

export const assembleFoods = (answer: ListWire<FoodWire>, stored: FoodRecord[]): FoodRecord[] =>
  assemble(answer, stored).sort(byTitle);
