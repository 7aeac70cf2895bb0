import {
  findShift,
  movePagination,
  processPagination,
  startPagination,
  type PaginationPlace,
} from './processPagination';

const signs = { 6: 'o', 4: 'm', 2: 's' };
const draw = ({ index, total, slot }: PaginationPlace) =>
  processPagination(index, total, slot)
    .map(({ size, opacity }) => (opacity === 1 ? '●' : signs[size]))
    .join('');

/**
 * Goes through the pages and returns what the visitor sees on each: the dots, and whether they
 * shifted.
 */
function page(from: PaginationPlace, pages: number[]) {
  let place = from;
  return pages.map((index) => {
    const before = place;
    place = movePagination(before, index, before.total);
    return [index, draw(place), findShift(before, place)];
  });
}

test('swiping through ten pages and back', () => {
  const first = startPagination(0, 10);
  expect(draw(first)).toBe('●ooms');
  expect(page(first, [1, 2, 3, 4, 5, 6, 7, 8, 9])).toEqual([
    [1, 'o●oms', undefined],
    [2, 'oo●ms', undefined],
    [3, 'soo●ms', 'right'],
    [4, 'soo●ms', 'right'],
    [5, 'smoo●s', 'right'],
    [6, 'smoo●s', 'right'],
    [7, 'sm●oo', undefined],
    [8, 'smo●o', undefined],
    [9, 'smoo●', undefined],
  ]);
  expect(page(startPagination(9, 10), [8, 7, 6, 5, 4, 3, 2, 1, 0])).toEqual([
    [8, 'smo●o', undefined],
    [7, 'sm●oo', undefined],
    [6, 'sm●oos', 'left'],
    [5, 'sm●oos', 'left'],
    [4, 's●ooms', 'left'],
    [3, 's●ooms', 'left'],
    [2, 'oo●ms', undefined],
    [1, 'o●oms', undefined],
    [0, '●ooms', undefined],
  ]);
});

test.each([
  [2, 1, 'o●'],
  [3, 1, 'o●o'],
  [4, 2, 'mo●o'],
  [10, 6, 'smoo●s'],
])('a gallery with %i pages that opens at page %i', (total, index, row) => {
  expect(draw(startPagination(index, total))).toBe(row);
});
