/** The fields of a message as texts, whatever its sender has put there. */
export const toTexts = (data: object | null | undefined): Record<string, string> =>
  Object.fromEntries(Object.entries(data ?? {}).map(([key, value]) => [key, String(value ?? '')]));
