import { getDeviceLocale } from './buildConfig';

export const acceptedLanguages = ['da', 'en'] as const;
export type Language = (typeof acceptedLanguages)[number];

const isAcceptedLanguage = (value: unknown): value is Language =>
  acceptedLanguages.some((language) => language === value);

/** The language that the visitor chose; otherwise Danish on a Danish phone and English on others. */
export function languageInForce(chosen: unknown): Language {
  if (isAcceptedLanguage(chosen)) return chosen;
  return /^da(-|$)/i.test(getDeviceLocale()) ? 'da' : 'en';
}
