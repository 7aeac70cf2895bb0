/*
 * Formats a member's birthday and postal address for display. Both functions accept missing data
 * and return empty text for it, so a caller needs no check of its own.
 */
import type { Language } from '@/core/config/languages';
import {
  getUTCDateFromDateObjectWithoutTime,
  type DateObjectWithoutTime,
} from '@/core/time/calendarDays';
import { isValidDate } from '@/core/time/parkTime';
import type { Contact } from '@/features/member/profile/assembleProfile';
import type { InputDefinition } from '@/server/forms/inputDefinition';

const locales: Record<Language, string> = { da: 'da-DK', en: 'en-GB' };

/** "1. marts 1988" or "1 March 1988": the same day in every time zone. */
export function getBirthdayText(
  birthday: DateObjectWithoutTime | null | undefined,
  language: Language,
) {
  const date = getUTCDateFromDateObjectWithoutTime(birthday);
  // A missing or invalid date gives an empty text, so "Invalid Date" is never shown.
  if (!date || !isValidDate(date)) return '';
  return date.toLocaleDateString(locales[language], {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'UTC',
  });
}

/**
 * An absent or empty part adds no space: "2. tv", "2100" and "Ribe" become "2. tv 2100 Ribe", and
 * without the floor "2100 Ribe".
 */
const withSpaceAfter = (text = '') => text && `${text} `;

/** Street; floor, postcode and town; name of the country. */
export const getAddressLines = (
  { addressLine1 = '', addressLine2, postalCode, city = '', country }: Partial<Contact>,
  countries: InputDefinition['Options'] = [],
) => [
  addressLine1,
  withSpaceAfter(addressLine2) + withSpaceAfter(postalCode) + city,
  countries.find(({ Value }) => Value === country)?.Title ?? '',
];
