/** One dot under a gallery; those with a mark take part in the fade when the row shifts. */
export type PaginationDot = {
  size: 6 | 4 | 2;
  opacity: 1 | 0.5;
  mark?: 'first' | 'last' | 'prev' | 'next';
};

/** A page, and which of the full dots is lit for it. */
export type PaginationPlace = { index: number; total: number; slot: number };

const FULL = 3;
const marks = ['first', undefined, 'last'] as const;

const small = (size: 4 | 2, mark?: 'prev' | 'next'): PaginationDot => ({
  size,
  opacity: 0.5,
  mark,
});

/** The row of dots: at most three full ones, and smaller ones at the sides where more pages lie. */
export function processPagination(index: number, total: number, slot: number): PaginationDot[] {
  const hasMore = total > FULL;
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
    (index >= FULL && index <= total - 5 && [small(2, 'prev')]) ||
    [];
  return [...left, ...full, ...right];
}

/** The lit dot wanders with the page; in the middle of a long row it stays, and the row shifts. */
function nextSlot({ index: before, slot }: PaginationPlace, index: number, total: number): number {
  const step = Math.sign(index - before);
  if (index >= FULL && step > 0 && slot === 2 && index < total - 3) return 2;
  if (index >= FULL && step < 0 && slot === 0) return 0;
  if (total > FULL && index > total - FULL) return FULL - (total - index);
  return index < FULL ? index : (slot + step + FULL) % FULL;
}

export const movePagination = (
  before: PaginationPlace,
  index: number,
  total: number,
): PaginationPlace => ({ index, total, slot: nextSlot(before, index, total) });

/** Where a gallery stands that begins at that page: as if it had been paged there. */
export function startPagination(index: number, total: number): PaginationPlace {
  let place: PaginationPlace = { index: 0, total, slot: 0 };
  while (place.index < index) place = movePagination(place, place.index + 1, total);
  return place;
}

/** Whether the row shifts on the way from one page to another, and to which side. */
export function findShift(before: PaginationPlace, { index, total, slot }: PaginationPlace) {
  if (index < FULL || slot !== before.slot) return undefined;
  if (index > before.index && slot === 2 && index < total - 3) return 'right';
  if (index < before.index && slot === 0) return 'left';
  return undefined;
}
