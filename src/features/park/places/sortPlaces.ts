import { Categories, HandleFilterCategories, type Category, type ListOrder } from './categories';

type Sortable = { title?: string; sortTitle?: string; distanceToUser?: number | null };

/** Compares by character code: Å, Æ and Ø come after Z. */
const compare = <Key extends string | number>(a: Key, b: Key) => (a < b ? -1 : a > b ? 1 : 0);

/** Sorts places without a title last: their translation is missing. */
const NO_TITLE = '\uFFFF';

export const bySortTitle = (a: Sortable, b: Sortable) =>
  compare(a.sortTitle ?? NO_TITLE, b.sortTitle ?? NO_TITLE);

export const byTitle = (a: Sortable, b: Sortable) =>
  compare(a.title ?? NO_TITLE, b.title ?? NO_TITLE);

const byDistance = (a: Sortable, b: Sortable) =>
  compare(a.distanceToUser ?? 0, b.distanceToUser ?? 0);

/** Sorts the given list in place and returns it. */
export function sortInterestPointByAlphabetOrDistance<Place extends Sortable>(
  list: Place[],
  order: ListOrder,
  category?: Category,
): Place[] {
  if (order === HandleFilterCategories.FILTER_BY_DISTANCE) return list.sort(byDistance);
  return list.sort(category === Categories.RIDES ? bySortTitle : byTitle);
}

/** A place without a title has not been translated yet. Its card would be empty. */
export const isTranslated = ({ title }: Pick<Sortable, 'title'>) => Boolean(title);

/** Keeps the last one of the places, shows or campaigns with the same id. */
export const getUniqueInterestPoints = <Place extends { id: string }>(list: readonly Place[]) => {
  const last = new Map(list.map((place, index) => [place.id, index]));
  return list.filter((place, index) => last.get(place.id) === index);
};
