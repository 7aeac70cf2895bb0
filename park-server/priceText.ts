import type { Language } from './parkTypes';

/** "224 kr." or "224,50 kr."; in English "DKK 224" or "DKK 224.50". */
export function priceText(kroner: number, language: Language): string {
  const amount = kroner.toFixed(2).replace('.00', '');
  return language === 'da' ? `${amount.replace('.', ',')} kr.` : `DKK ${amount}`;
}
