/** Converts all fields of a message to texts. */
export const toTexts = (data: object | null | undefined): Record<string, string> =>
  Object.fromEntries(Object.entries(data ?? {}).map(([key, value]) => [key, String(value ?? '')]));
