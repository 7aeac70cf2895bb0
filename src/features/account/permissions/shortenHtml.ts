/**
 * The first words of a text that is longer than the limit, without HTML tags. Returns undefined if
 * the text is short enough to show completely.
 */
export function shortenHtml(html: string, limit: number): string | undefined {
  const plain = html.replace(/<[^>]*>?/g, '');
  if (plain.length <= limit) return undefined;
  const words = plain.split(' ');
  while (words.join(' ').length > limit) words.pop();
  return words.length > 0 ? `${words.join(' ')} ...` : '';
}
