import type { TextId } from '@/core/language/textIds';
import { Categories, type Category } from '@/features/park/places/categories';

export const categoryTitles: Record<Category, TextId> = {
  [Categories.RIDES]: 'BottomSheetCategoryForlystelser',
  [Categories.FOOD_AND_DRINK]: 'BottomSheetCategoryMadOgDrikke',
  [Categories.SERVICE]: 'BottomSheetCategoryInformation',
  [Categories.SCENES]: 'BottomSheetCategoryScener',
  [Categories.ZUL]: 'BottomSheetCategoryZul',
};
