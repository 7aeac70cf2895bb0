const storedDate = /^\d{4}-[01]\d-[0-3]\dT[0-2]\d:[0-5]\d:[0-5]\d\.\d+(Z|[+-][0-2]\d:[0-5]\d)$/;

/** For `JSON.parse`: turns stored ISO dates into epoch milliseconds. */
export const dateTimeReviver = (_key: string, value: unknown): unknown =>
  typeof value === 'string' && storedDate.test(value) ? new Date(value).getTime() : value;
