/** The categories of the map. The values are also sent to analytics. */
export const Categories = {
  RIDES: 'CAROUSELS',
  FOOD_AND_DRINK: 'FOOD_AND_DRINK',
  SERVICE: 'SERVICE',
  SCENES: 'SCENES',
  ZUL: 'ZUL',
} as const;

export type Category = (typeof Categories)[keyof typeof Categories];

/** The sort orders of the list in the map's sheet. */
export const HandleFilterCategories = {
  FILTER_BY_ALPHABETICAL_ORDER: 'FILTER_BY_ALPHABETICAL_ORDER',
  FILTER_BY_DISTANCE: 'FILTER_BY_DISTANCE',
} as const;

export type ListOrder = keyof typeof HandleFilterCategories;
