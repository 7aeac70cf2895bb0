import { ensureIsDateObjectWithoutTime } from '@/core/time/calendarDays';
import { parseDate } from '@/core/time/dates';

/**
 * Convert the server's records to the app's. Each field of a record has a reader:
 *
 *   export const readRide = recordOf<RideWire>()({
 *     id: id('Id'),
 *     title: text('IntroductionHeadline'),
 *     minHeight: number('AccessMinHeightValue', 0),
 *     facts: list('Facts', readFact),
 *   });
 *   export type Ride = ReturnType<typeof readRide>;
 *
 * The readers take what the park's editors and systems send in fact: null, nothing, an empty text,
 * "39 kr." for a number. Such a field is left out of the record, or has the reader's second argument.
 * The same table reads what the phone has stored, which may also contain odd values.
 */
export type Source = 'server' | 'phone';

type Read<Value> = (value: unknown, source: Source) => Value;

type Field<Value, Name extends string = string> = {
  /** The server's name for the field. Without a name the field is read from the whole record. */
  name?: Name;
  read: Read<Value>;
};

type FieldsOf<Wire> = Record<string, Field<unknown, keyof Wire & string>>;

type Values<Fields extends Record<string, Field<unknown>>> = {
  [Own in keyof Fields]: ReturnType<Fields[Own]['read']>;
};

/** The type of the record that these readers create. */
export type RecordOf<Fields extends Record<string, Field<unknown>>> = Loose<Values<Fields>>;

/** Makes properties optional that may be undefined. */
type Loose<Fields> = {
  [Key in keyof Fields as undefined extends Fields[Key] ? never : Key]: Fields[Key];
} & { [Key in keyof Fields as undefined extends Fields[Key] ? Key : never]?: Fields[Key] };

export const toText = (value: unknown) =>
  typeof value === 'number'
    ? String(value)
    : typeof value === 'string' && value
      ? value
      : undefined;

export function toNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' ? parseFloat(value.replace(',', '.')) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** Kroner, also from "39 kr.", "1.495,00", "1.495", "65.00" and "65.0000". */
export function toPrice(value: unknown): number | undefined {
  if (typeof value !== 'string') return toNumber(value);
  const [digits] = /-?\d[\d.,]*/.exec(value.replace(/\s/g, '')) ?? [];
  // The last separator is the decimal point, unless exactly three digits follow it.
  const [, whole, cents = ''] = /^(.*?)(?:[.,](\d{1,2}|\d{4,}))?[.,]*$/.exec(digits ?? '') ?? [];
  return whole ? toNumber(`${whole.replace(/[.,]/g, '')}.${cents}`) : undefined;
}

/** Epoch milliseconds. */
export const toTime = (value: unknown) =>
  value instanceof Date
    ? toNumber(value.getTime())
    : toNumber(parseDate(value)?.getTime() ?? value);

const truths = new Map<unknown, boolean>([
  [true, true],
  ['true', true],
  ['True', true],
  ['1', true],
  [1, true],
  [false, false],
  ['false', false],
  ['False', false],
  ['0', false],
  [0, false],
]);

/** Creates readers for one type of value, with or without a default for missing fields. */
function kind<Value>(convert: (value: unknown) => Value | undefined) {
  function reader<Name extends string>(name: Name): Field<Value | undefined, Name>;
  function reader<Name extends string>(name: Name, missing: Value): Field<Value, Name>;
  function reader<Name extends string>(
    name: Name,
    missing?: Value,
  ): Field<Value | undefined, Name> {
    return { name, read: (value: unknown) => convert(value) ?? missing };
  }
  return reader;
}

export const text = kind(toText);
export const number = kind(toNumber);
/** Kroner. */
export const price = kind(toPrice);
/**
 * A point in time, in epoch milliseconds. The server sends it as "/Date(1766426400000)/": a text
 * such as "2025-12-22" is read as a moment in 1970.
 */
export const date = kind(toTime);

export const toFlag = (value: unknown) => truths.get(value);
export const flag = kind(toFlag);

/** A day without a time. */
export const day = <Name extends string>(name: Name) => ({
  name,
  read: (value: unknown) =>
    ensureIsDateObjectWithoutTime(value as Parameters<typeof ensureIsDateObjectWithoutTime>[0]),
});

/** One of a fixed set of words; any other word counts as missing. */
export const oneOf = <Name extends string, Word extends string>(
  name: Name,
  words: Record<string, Word>,
): Field<Word | undefined, Name> => ({
  name,
  read: (value) => Object.values(words).find((word) => word === value),
});

/** The id of a record. A record without an id is refused. */
export const id = <Name extends string>(name: Name): Field<string, Name> => ({
  name,
  read(value) {
    const known = toText(value);
    if (!known) throw new Error(`A record without ${name}`);
    return known;
  },
});

/** Reads each item and leaves out those that cannot be read. */
export const readList = <Item>(
  items: unknown,
  read: (item: never, source: Source) => Item,
  source: Source = 'server',
): NonNullable<Item>[] =>
  (Array.isArray(items) ? items : []).flatMap((item) => {
    try {
      const result = read(item as never, source);
      return result == null ? [] : [result];
    } catch (error) {
      console.log('Left out of a list', error);
      return [];
    }
  });

/** A list of records; empty when the field is missing. */
export const list = <Name extends string, Item>(
  name: Name,
  read: (item: never, source: Source) => Item,
): Field<NonNullable<Item>[], Name> => ({
  name,
  read: (value, source) => readList(value, read, source),
});

export const texts = <Name extends string>(name: Name): Field<string[], Name> => list(name, toText);
export const numbers = <Name extends string>(name: Name): Field<number[], Name> =>
  list(name, toNumber);

/** A record inside the record; `missing` is read when there is none. */
export function part<Name extends string, Item>(
  name: Name,
  read: (item: never, source: Source) => Item,
): Field<Item | undefined, Name>;
export function part<Name extends string, Item>(
  name: Name,
  read: (item: never, source: Source) => Item,
  missing: object,
): Field<Item, Name>;
export function part<Name extends string, Item>(
  name: Name,
  read: (item: never, source: Source) => Item,
  missing?: object,
) {
  return {
    name,
    read: (value: unknown, source: Source) => {
      const record = value ?? missing;
      return record ? read(record as never, source) : undefined;
    },
  };
}

/** A single field of a record inside the record. */
export const inside = <Name extends string, Value>(
  name: Name,
  field: Field<Value>,
): Field<Value, Name> => ({
  name,
  read: (value, source) => {
    if (source === 'phone') return field.read(value, source);
    return field.read((value as Record<string, unknown> | null)?.[field.name ?? ''], source);
  },
});

/** Some of the server's fields, combined into a separate record. */
export const group = <Item>(read: (wire: never, source: Source) => Item): Field<Item, never> => ({
  read: (value, source) => read((value ?? {}) as never, source),
});

/** A value that the app calculates from the server's record. The phone stores the result. */
export const made = <Wire, Value>(
  make: (wire: Wire) => Value,
  readStored: (value: unknown) => Value = (value) => value as Value,
): Field<Value, never> => ({
  read: (value, source) => (source === 'phone' ? readStored(value) : make(value as Wire)),
});

/** Creates the reader of a record from the readers of its fields. */
export const recordOf =
  <Wire extends object>() =>
  <Fields extends FieldsOf<Wire>>(fields: Fields) => {
    const rows = Object.entries(fields);
    return (record: Wire | null | undefined, source: Source = 'server') => {
      if (!record) throw new Error('An empty record');
      const given = record as Record<string, unknown>;
      const isStored = source === 'phone';
      const result: Record<string, unknown> = isStored ? { ...given } : {};
      for (const [own, { name, read }] of rows) {
        const value = read(isStored ? given[own] : name ? given[name] : given, source);
        if (value === undefined) delete result[own];
        else result[own] = value;
      }
      return result as RecordOf<Fields>;
    };
  };
