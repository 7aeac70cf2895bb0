/** The entries that hold something: no null, false, 0 or empty text. */
export const ensureValues = <Value>(list: readonly Value[] | null | undefined) =>
  (list ?? []).filter((value): value is NonNullable<Value> => Boolean(value));

/** Whether the two lists have anything in common. */
export const valueExistsInList = <Value>(values: readonly Value[], list: readonly Value[]) =>
  values.some((value) => list.includes(value));
