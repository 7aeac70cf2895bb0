import type { AppState } from '@/core/store/appState';
import { parseDate } from '@/core/time/dates';
import { isSameDay } from '@/core/time/parkDay';
import type { RelatedCategory } from '@/features/park/products/assembleCategories';
import { basketSelectors } from '@/features/shop/basket/basketSlice';
import { findCategory } from '@/features/shop/product/productOptions';

export type RelatedCategoryForDate = RelatedCategory & { categoryTitle?: string };

/** Another category that is offered on the chosen day too. */
export const relatedCategoryForDateSelector =
  (categoryId: string) =>
  (state: AppState): RelatedCategoryForDate | undefined => {
    const chosen = basketSelectors.selectedCalendarItem(state)?.date;
    const related = findCategory(categoryId)(state)?.relatedCategory;
    if (!chosen || !related) return undefined;
    const isOffered = related.specificDates.some((text) => {
      const date = parseDate(text);
      return date && isSameDay(date, chosen);
    });
    if (!isOffered) return undefined;
    return { ...related, categoryTitle: findCategory(related.categoryId)(state)?.productTitle };
  };
