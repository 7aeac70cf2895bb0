import type { ParkLocation } from '@/features/park/places/assembleLocations';
import type { Ride } from '@/features/park/places/assembleRides';
import { isOfKind, type PlaceKind } from '@/features/park/places/placeKinds';
import { getUniqueInterestPoints, isTranslated } from '@/features/park/places/sortPlaces';

import { allRides, type RideFilters } from './filterSlice';

/**
 * The fields that are compared with the selected ids; restaurants have categories in addition to
 * keywords.
 */
type Filterable = {
  keywords?: readonly string[];
  categories?: readonly { categoryId: string }[];
};

const hasAnyId = ({ keywords = [] }: Filterable, ids: readonly string[]) =>
  keywords.some((keyword) => ids.includes(keyword));

/** Without a selected id, all places match. */
const filterByIds = <Place extends Filterable>(places: readonly Place[], ids: readonly string[]) =>
  ids.length > 0 ? places.filter((place) => hasAnyId(place, ids)) : places;

type Bound = 'age' | 'height' | 'price';

/** A ride without a value matches. A slider at its end has no limit: "18+". */
function isWithin(value: number | null | undefined, bound: Bound, filters: RideFilters) {
  if (!value) return true;
  const [min, max] = [filters[`${bound}Min`], filters[`${bound}Max`]];
  return value >= min && (value <= max || max >= allRides[`${bound}Max`]);
}

export const filterRides = (rides: readonly Ride[], filters: RideFilters): Ride[] =>
  filterByIds(getUniqueInterestPoints(rides), filters.keywords).filter(
    (ride) =>
      isTranslated(ride) &&
      isWithin(ride.accessMinHeightValue, 'height', filters) &&
      isWithin(ride.accessPriceValue, 'price', filters) &&
      isWithin(ride.accessAgeValue, 'age', filters) &&
      (!filters.healthRestrictions || ride.accessHealthInformation) &&
      (!filters.wheelChair || ride.accessWheelChair),
  );

export const filterFoods = <Place extends Filterable & { id: string; title?: string }>(
  places: readonly Place[],
  ids: readonly string[],
): Place[] =>
  getUniqueInterestPoints(places)
    .filter(isTranslated)
    .filter(
      (place) =>
        ids.length === 0 ||
        place.categories?.some(({ categoryId }) => ids.includes(categoryId)) ||
        hasAnyId(place, ids),
    );

const services: readonly PlaceKind[] = [
  'stall',
  'icecream',
  'toilet',
  'tickets',
  'shop',
  'place',
  'bagage',
  'ATM',
  'information',
  'entry',
];

function isService(location: ParkLocation, showStalls: boolean) {
  if (!showStalls && isOfKind(location, 'stall')) return false;
  if (services.some((kind) => isOfKind(location, kind))) return true;
  return isOfKind(location, 'recycling') && !isOfKind(location, 'scene');
}

export const filterInfoLocations = (
  locations: readonly ParkLocation[],
  ids: readonly string[],
  showStalls = false,
): ParkLocation[] =>
  getUniqueInterestPoints(
    filterByIds(locations, ids).filter((location) => isService(location, showStalls)),
  );

/** Stages first, then games. */
export function filterScenes(
  locations: readonly ParkLocation[],
  games: readonly Ride[],
  ids: readonly string[],
): (ParkLocation | Ride)[] {
  const scenes = filterByIds(locations, ids).filter((location) => isOfKind(location, 'scene'));
  return [...getUniqueInterestPoints(scenes), ...filterByIds(games, ids)];
}
