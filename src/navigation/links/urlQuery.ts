/**
 * A decoded value from an address's query. "+" is not turned into a space, because tokens contain
 * it unescaped.
 */
export function getQueryValue(url: string, name: string): string | undefined {
  const query = url.split('#')[0]?.split('?').slice(1).join('?') ?? '';
  const pair = query.split('&').find((part) => part.split('=')[0] === name);
  if (pair === undefined) return undefined;
  return decode(pair.slice(name.length + 1));
}

/** The decoded address without query and fragment. */
export const getPath = (url: string): string => decode(url.split(/[?#]/)[0] ?? '');

/**
 * The id of a record as the server writes it: "{A1-…}". Some links contain the braces as "%7B" and
 * "%7D", or the letters in lower case.
 */
export const withBraces = (id: string): string =>
  id
    .replace(/%7b/i, '{')
    .replace(/%7d/i, '}')
    .replace(/^\{[\da-f-]+\}$/i, (hex) => hex.toUpperCase());

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
