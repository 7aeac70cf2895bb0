import type { TextId } from './textIds';

export type Texts = Readonly<Record<string, string>>;

/** The text of an id in the current language; `[[id]]` tells that nobody wrote one. */
export type GetText = (key: TextId | '' | null | undefined, fallback?: string) => string;

function getText(key: string | null | undefined, fallback: string, texts: Texts): string {
  if (!key) return '';
  // Own ids only: "constructor" is no text.
  if (Object.hasOwn(texts, key)) return texts[key] ?? '';
  return fallback || `[[${key}]]`;
}

export const createGetText =
  (texts: Texts): GetText =>
  (key, fallback = '') =>
    getText(key, fallback, texts);

/** Fills every `{placeholder.name}` of a text; the value stands as it is, "$&" included. */
export function getTextWithPlaceholder(
  lookUp: GetText,
  id: TextId,
  placeholder: string,
  value: string | number,
): string {
  return lookUp(id).replaceAll(`{placeholder.${placeholder}}`, () => String(value));
}
