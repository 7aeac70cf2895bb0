import type { GetText } from '@/core/language/getText';
import { getCurrentLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';

/** "149", "149,50" in Danish, "149.50" in English. */
export function formatAmount(price: number) {
  const amount = price.toFixed(2).replace('.00', '');
  return getCurrentLanguage() === 'en' ? amount : amount.replace('.', ',');
}

/** "149 kr." A missing price is shown as 0. */
export const displayPrice = (
  getText: GetText,
  price: number | null | undefined,
  textId: TextId = 'BasketPriceLabel',
) => getText(textId).replace('{placeholder.price}', () => formatAmount(price ?? 0));
