import { createSelector } from '@reduxjs/toolkit';

import { persistentStorage } from '@/core/storage/persistentStorage';

import { danishTexts } from './danishTexts';
import { englishTexts } from './englishTexts';
import type { Texts } from './getText';
import type { LabelItem } from './labelItems';
import { getCurrentLanguage } from './languageService';

/** The texts that are built into the app, in the current language. */
export const getCurrentTexts = (): Texts =>
  getCurrentLanguage() === 'da' ? danishTexts : englishTexts;

/**
 * The built-in texts, replaced by the server's texts where those are not empty. A text that the
 * server sends empty and that is not built in stays empty. Returns the same object for the same
 * items, so that the screens are not rendered again.
 */
export const assembleTexts = createSelector(
  [getCurrentTexts, (items: readonly LabelItem[]) => items],
  (builtIn, items): Texts => {
    const labels = items.flatMap((item) => Object.entries(item.labels));
    const written = labels.filter(([, text]) => text);
    return {
      ...Object.fromEntries(labels.map(([id]) => [id, ''])),
      ...builtIn,
      // The park's editors write a line break as backslash and n.
      ...Object.fromEntries(written.map(([id, text]) => [id, text.replaceAll('\\n', '\n')])),
    };
  },
);

/** All texts of the current language, with the server's texts that are stored on the phone. */
export function textsFromStorage(): Texts {
  const items = persistentStorage.labelItems.get();
  return items?.length ? assembleTexts(items) : getCurrentTexts();
}
