/** Code can throw anything, for example a text. */
export const toError = (caught: unknown) =>
  caught instanceof Error ? caught : new Error(String(caught));
