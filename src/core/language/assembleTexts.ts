import { persistentStorage } from '@/core/storage/persistentStorage';

import { danishTexts } from './danishTexts';
import { englishTexts } from './englishTexts';
import type { Texts } from './getText';
import type { LabelItem } from './labelItems';
import { getCurrentLanguage } from './languageService';

/** The texts that the app brings along, in the language in force. */
export const getCurrentTexts = (): Texts =>
  getCurrentLanguage() === 'da' ? danishTexts : englishTexts;

/** Lays the server's texts over the app's own; an empty one leaves what is there. */
export function assembleTexts(items: readonly LabelItem[]): Texts {
  const labels = items.flatMap((item) => Object.entries(item.labels));
  const written = labels.filter(([, text]) => text);
  return {
    ...getCurrentTexts(),
    // The park's editors write a line break as backslash and n.
    ...Object.fromEntries(written.map(([id, text]) => [id, text.replaceAll('\\n', '\n')])),
  };
}

/** The whole table for the language in force, from what the phone holds. */
export function textsFromStorage(): Texts {
  const items = persistentStorage.labelItems.get();
  return items?.length ? assembleTexts(items) : getCurrentTexts();
}
