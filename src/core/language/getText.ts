import type { TextId } from './textIds';

export type Texts = Readonly<Record<string, string>>;

/** Returns the text of an id in the current language, or `[[id]]` when the text is missing. */
export type GetText = (key: TextId | '' | null | undefined, fallback?: string) => string;

function getText(key: string | null | undefined, fallback: string, texts: Texts): string {
  if (!key) return '';
  // `hasOwn`, because every object also has inherited keys such as "constructor".
  if (Object.hasOwn(texts, key)) return texts[key] ?? '';
  return fallback || `[[${key}]]`;
}

export const createGetText =
  (texts: Texts): GetText =>
  (key, fallback = '') =>
    getText(key, fallback, texts);

/** Replaces every `{placeholder.name}` of a text by the value. "$&" in the value has no meaning. */
export function getTextWithPlaceholder(
  lookUp: GetText,
  id: TextId,
  placeholder: string,
  value: string | number,
): string {
  return lookUp(id).replaceAll(`{placeholder.${placeholder}}`, () => String(value));
}
