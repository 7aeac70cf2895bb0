import type { Language } from '@/core/config/languages';

const dateFormats = {
  da: (day: string, month: string, year: string) => `${day}-${month}-${year}`,
  en: (day: string, month: string, year: string) => `${day}/${month}/${year}`,
} satisfies Record<Language, unknown>;

/**
 * Adds the visitor's language to a page of the booking service. The service also expects the date
 * in the format of that language.
 */
export function toBookingPage(url: string, language: Language): string {
  if (!url.includes('?id=')) return url;
  const step = url.indexOf('#step=', url.indexOf('?id='));
  const end = step < 0 ? url.length : step;
  const localizedUrl = `${url.slice(0, end)}&lang=${language}${url.slice(end)}`;
  return localizedUrl.replace(
    /&date=(\d{1,2})\/(\d{1,2})\/(\d{4})/,
    (_, month: string, day: string, year: string) =>
      `&date=${dateFormats[language](day.padStart(2, '0'), month.padStart(2, '0'), year)}`,
  );
}
