import { ensureValues, valueExistsInList } from './listUtils';

test('lists lose what is empty, and a missing one is an empty one', () => {
  expect(ensureValues(['a', null, false, 0, '', 'b'])).toEqual(['a', 'b']);
  expect(ensureValues(undefined)).toEqual([]);
  expect(valueExistsInList(['a', 'b'], ['b', 'c'])).toBe(true);
  expect(valueExistsInList(['a'], ['b', 'c'])).toBe(false);
});
