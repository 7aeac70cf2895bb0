import { assembleData } from '@/server/cache/assembleData';
import type { ListWire } from '@/server/cache/pageWire';

import type { FoodCategoryWire } from './foodWire';

const toCategory = (wire: FoodCategoryWire) => ({
  id: wire.Id,
  imageUrl: wire.ImageUrl,
  isGroup: wire.IsGroup,
  label: wire.Label,
  link: wire.Link,
  parentId: wire.ParentId,
});

/** What places to eat are grouped by: a kitchen, a range of prices. */
export type FoodCategoryRecord = ReturnType<typeof toCategory>;

export const assembleFoodCategories = (
  answer: ListWire<FoodCategoryWire>,
  stored: FoodCategoryRecord[],
) => assembleData(answer, stored, (_, wire: FoodCategoryWire) => toCategory(wire));

const KITCHEN_TYPES = '{BF55811B-825A-499A-A042-542C3C5540EF}';
const PRICE_RANGES = '{40C42DBF-30DA-492A-B904-0E2B2729ABA9}';

const below = (parent: string) => (categories: readonly FoodCategoryRecord[]) =>
  categories.filter(({ parentId }) => parentId === parent);

export const getKitchenTypeCategories = below(KITCHEN_TYPES);
export const getPriceRangeCategories = below(PRICE_RANGES);
