import type { ParkAnswer } from './parkTypes';

/** Fields that are only shown. The app can work without them. `openingHours` is a whole list. */
const displayField =
  /^(?!(TypeText|openingHours)$).*(Title|Headline|Name|Text|Description|Image|Images|Picture|Icon|Comment|Label|Hint|Manchet|Subtitle|Height|Age|Hour|Hours)$/i;
const price = /Price|Total/;

const toKroner = (amount: number) =>
  `${Math.trunc(amount)
    .toString()
    .replace(/\B(?=(\d{3})+$)/g, '.')},${(Math.abs(amount) % 1).toFixed(2).slice(2)} kr.`;

/** `row` is the index of the record in its list. Every second record lacks a third of these fields. */
function spoil(value: unknown, name: string, row: number): unknown {
  if (value === false || value === '') return null;
  if (typeof value === 'number') return price.test(name) ? toKroner(value) : String(value);
  if (Array.isArray(value)) {
    if (value.length === 0) return row % 2 ? '' : null;
    return [...value.map((item, at) => spoil(item, name, at)), null];
  }
  // The texts of the app are kept, because the app is unusable without them.
  if (!value || typeof value !== 'object' || name === 'Labels') return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, own], at) => [
      key,
      row % 2 === 1 && (at + row) % 3 === 0 && displayField.test(key) ? null : spoil(own, key, row),
    ]),
  );
}

/**
 * Simulates careless editors and other systems: null for optional fields and false, null or an empty
 * text for empty lists, texts for numbers, prices with "kr.", and null at the end of each list.
 */
export function makeCareless(answer: ParkAnswer): ParkAnswer {
  if (!answer.headers['content-type']?.includes('json') || typeof answer.body !== 'string') {
    return answer;
  }
  return { ...answer, body: JSON.stringify(spoil(JSON.parse(answer.body), '', 1)) };
}
