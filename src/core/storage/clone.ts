/** A deep copy of objects, arrays and dates. Functions are not copied. */
export function clone<Value>(value: Value): Value {
  if (value instanceof Date) return new Date(value.getTime()) as Value;
  if (Array.isArray(value)) return value.map(clone) as Value;
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([key, own]) => [key, clone(own)])) as Value;
}
