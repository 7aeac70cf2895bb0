/** A content id in the park's format. The same name always gives the same id. */
export function contentId(name: string): string {
  // Four FNV-1a hashes. The ids must be stable and unique, not secret.
  const piece = (seed: number) => {
    let hash = 0x811c9dc5 ^ seed;
    for (const letter of name) {
      hash ^= letter.codePointAt(0) ?? 0;
      hash = Math.imul(hash, 0x01000193);
    }
    return (hash >>> 0).toString(16).toUpperCase().padStart(8, '0');
  };
  const digits = [1, 77, 4099, 65_537].map(piece).join('');
  const groups = [8, 12, 16, 20, 32].map((end, index, ends) =>
    digits.slice(ends[index - 1] ?? 0, end),
  );
  return `{${groups.join('-')}}`;
}
