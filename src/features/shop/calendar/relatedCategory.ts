import type { AppState } from '../../core/app/rootReducer';
import { parseDate } from '../../core/time/dates';
import { basketSelectors } from '../basket/basketSlice';
import type { RelatedCategory } from '../catalogue/assembleCategories';
import { findCategory } from '../product/productOptions';

import { isSameDay } from './parkDay';

export type RelatedCategoryForDate = RelatedCategory & { categoryTitle?: string };

/** What is offered beside a category on the chosen day. */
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
