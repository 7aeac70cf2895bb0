/** One dot under a gallery. Dots with a mark fade when the row shifts. */
export type PaginationDot = {
  size: 6 | 4 | 2;
  opacity: 1 | 0.5;
  mark?: 'first' | 'last' | 'prev' | 'next';
};

/** A page, and which of the full-size dots is highlighted for it. */
export type PaginationPlace = { index: number; total: number; slot: number };

const MAX_FULL_DOTS = 3;
const marks = ['first', undefined, 'last'] as const;

const small = (size: 4 | 2, mark?: 'prev' | 'next'): PaginationDot => ({
  size,
  opacity: 0.5,
  mark,
});

/**
 * The row of dots: at most three of full size, and smaller ones on the sides that have more pages.
 */
export function processPagination(index: number, total: number, slot: number): PaginationDot[] {
  const hasMore = total > MAX_FULL_DOTS;
  const full = marks.slice(0, total).map(
    (mark, at): PaginationDot => ({
      size: 6,
      opacity: at === slot ? 1 : 0.5,
      mark: hasMore ? mark : undefined,
    }),
  );
  if (!hasMore) return full;

  const farthest = total > 5 ? [small(2)] : [];
  const right =
    (index < total / 2 && [small(4, 'next'), ...farthest]) ||
    (index <= total - 4 && [small(2, 'next')]) ||
    [];
  const left =
    (index > total / 2 - 1 && [...farthest, small(4, 'prev')]) ||
    (index >= MAX_FULL_DOTS && index <= total - 5 && [small(2, 'prev')]) ||
    [];
  return [...left, ...full, ...right];
}

/**
 * The highlighted dot moves with the page. In the middle of a long row it stays, and the row
 * shifts.
 */
function nextSlot({ index: before, slot }: PaginationPlace, index: number, total: number): number {
  const step = Math.sign(index - before);
  if (index >= MAX_FULL_DOTS && step > 0 && slot === 2 && index < total - 3) return 2;
  if (index >= MAX_FULL_DOTS && step < 0 && slot === 0) return 0;
  if (total > MAX_FULL_DOTS && index > total - MAX_FULL_DOTS)
    return MAX_FULL_DOTS - (total - index);
  return index < MAX_FULL_DOTS ? index : (slot + step + MAX_FULL_DOTS) % MAX_FULL_DOTS;
}

export const movePagination = (
  before: PaginationPlace,
  index: number,
  total: number,
): PaginationPlace => ({ index, total, slot: nextSlot(before, index, total) });

/**
 * The dots of a gallery that opens at a page: the same as after swiping there from the first page.
 */
export function startPagination(index: number, total: number): PaginationPlace {
  let place: PaginationPlace = { index: 0, total, slot: 0 };
  while (place.index < index) place = movePagination(place, place.index + 1, total);
  return place;
}

/** Whether the row shifts between two pages, and to which side. */
export function findShift(before: PaginationPlace, { index, total, slot }: PaginationPlace) {
  if (index < MAX_FULL_DOTS || slot !== before.slot) return undefined;
  if (index > before.index && slot === 2 && index < total - 3) return 'right';
  if (index < before.index && slot === 0) return 'left';
  return undefined;
}
