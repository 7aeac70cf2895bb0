import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { getCurrentLanguage } from '@/core/language/languageService';

import type { DateLike } from './dates';
import { PARK_ZONE } from './parkTime';

const patterns = { da: 'D. MMM YYYY', en: 'MMM D, YYYY' };

/** "24. jul. 2026" or "Jul 24, 2026". */
export const formatTicketDate = (date: DateLike) =>
  getTimeZoneFormattedDate(date, PARK_ZONE, patterns[getCurrentLanguage()]);
