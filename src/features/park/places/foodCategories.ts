import { assembleRecords } from '@/server/cache/assembleData';
import { flag, id, recordOf, text } from '@/server/records/readers';

import type { FoodCategoryWire } from './foodWire';

export const readFoodCategory = recordOf<FoodCategoryWire>()({
  id: id('Id'),
  imageUrl: text('ImageUrl'),
  isGroup: flag('IsGroup'),
  label: text('Label', ''),
  link: text('Link'),
  parentId: text('ParentId'),
});

/** A category of restaurants, such as a kitchen or a price range. */
export type FoodCategoryRecord = ReturnType<typeof readFoodCategory>;

export const assembleFoodCategories = assembleRecords(readFoodCategory);

const KITCHEN_TYPES = '{BF55811B-825A-499A-A042-542C3C5540EF}';
const PRICE_RANGES = '{40C42DBF-30DA-492A-B904-0E2B2729ABA9}';

const getChildren = (parent: string) => (categories: readonly FoodCategoryRecord[]) =>
  categories.filter(({ parentId }) => parentId === parent);

export const getKitchenTypeCategories = getChildren(KITCHEN_TYPES);
export const getPriceRangeCategories = getChildren(PRICE_RANGES);
