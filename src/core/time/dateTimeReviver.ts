const storedDate = /^\d{4}-[01]\d-[0-3]\dT[0-2]\d:[0-5]\d:[0-5]\d\.\d+(Z|[+-][0-2]\d:[0-5]\d)$/;

/** Dates are stored as ISO texts and come back as epoch milliseconds, at any depth. */
export const dateTimeReviver = (_key: string, value: unknown): unknown =>
  typeof value === 'string' && storedDate.test(value) ? new Date(value).getTime() : value;
