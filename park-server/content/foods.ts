import type { FoodCategoryWire, FoodWire } from '../../src/features/park/places/foodWire';
import type { Both } from '../parkTypes';

import { contentId } from './contentId';
import type { Asked } from './dataLists';
import { foodRows } from './foodRows';
import { foodKinds, kitchens } from './keywords';
import { openingPeriods } from './openingPeriods';
import { page } from './page';

const KITCHENS = '{BF55811B-825A-499A-A042-542C3C5540EF}';
const PRICES = '{40C42DBF-30DA-492A-B904-0E2B2729ABA9}';

/** The prices of a main course. */
const prices = {
  low: { da: 'Under 100 kr.', en: 'Under DKK 100' },
  middle: { da: '100 – 175 kr.', en: 'DKK 100 – 175' },
  high: { da: 'Over 175 kr.', en: 'Over DKK 175' },
} satisfies Record<string, Both>;

export const foodCategories = ({ language }: Asked): FoodCategoryWire[] => [
  ...Object.values(kitchens).map(({ id, label }) => ({
    Id: id,
    Label: label[language],
    ParentId: KITCHENS,
    IsGroup: false,
  })),
  ...Object.entries(prices).map(([name, label]) => ({
    Id: contentId(`price-${name}`),
    Label: label[language],
    ParentId: PRICES,
    IsGroup: false,
  })),
];

export const foods = (asked: Asked): FoodWire[] =>
  foodRows.map((row) => {
    const served = row.kitchens.map((name) => kitchens[name].id);
    return {
      ...page(row, asked.language, [foodKinds[row.kind].id, ...served]),
      Booking: row.ownBooking ?? '',
      Email: `${row.name}@velora.test`,
      Phone: row.phone,
      SmileyLink: '',
      Website: row.website ?? '',
      EasyTableBookingPlaceToken: row.bookable ? `place-${row.name}` : '',
      OpeningHoursPeriods: openingPeriods(row, asked),
      MenuItems: [],
      BusinessCategories: [],
      DiscountCategories: [],
      FoodCategories: [],
      KitchenCategories: served,
      NumberOfPeople: [],
      PriceCategories: [contentId(`price-${row.price}`)],
      PrivateCategories: [],
      SpecialConditions: [],
    };
  });
