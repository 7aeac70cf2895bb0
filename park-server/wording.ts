import type { Language } from './parkTypes';

/** "224 kr." or "224,50 kr."; in English "DKK 224" or "DKK 224.50". */
export function priceText(kroner: number, language: Language): string {
  const amount = kroner.toFixed(2).replace('.00', '');
  return language === 'da' ? `${amount.replace('.', ',')} kr.` : `DKK ${amount}`;
}

const locales = { da: 'da-DK', en: 'en-GB' };

/** Writes a date or a time of day in the park's time zone. */
export const timeText = (
  time: number,
  language: Language,
  format: Intl.DateTimeFormatOptions,
): string =>
  new Intl.DateTimeFormat(locales[language], { timeZone: 'Europe/Copenhagen', ...format }).format(
    time,
  );

/** "24. maj" or "24 May". */
export const dayText = (time: number, language: Language) =>
  timeText(time, language, { day: 'numeric', month: 'long' });
