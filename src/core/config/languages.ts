import { getDeviceLocale } from './buildConfig';

export const acceptedLanguages = ['da', 'en'] as const;
export type Language = (typeof acceptedLanguages)[number];

const isAcceptedLanguage = (value: unknown): value is Language =>
  acceptedLanguages.some((language) => language === value);

/** The visitor's choice, else Danish on a Danish phone and English on any other. */
export function languageInForce(chosen: unknown): Language {
  if (isAcceptedLanguage(chosen)) return chosen;
  return /^da(-|$)/i.test(getDeviceLocale()) ? 'da' : 'en';
}
