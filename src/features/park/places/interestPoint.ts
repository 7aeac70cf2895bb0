import type { PageDetails, PageRecord } from '@/server/cache/assembleData';

/**
 * The fields that all places on the map and in the lists share: rides, restaurants, services and
 * events.
 */
export type InterestPoint = PageRecord & {
  details: PageDetails;
  /**
   * In metres. Missing while the visitor's position is unknown; `Infinity` for a place without a
   * position, which is the last one when the list is sorted by distance.
   */
  distanceToUser?: number | null;
};

/** Places without a position have latitude and longitude 0. */
export const hasPosition = ({
  locationLatitude,
  locationLongitude,
}: Pick<InterestPoint, 'locationLatitude' | 'locationLongitude'>) =>
  Boolean(locationLatitude && locationLongitude);

/** Removes the distances before the places are stored on the phone. */
export const withoutDistances = <Place extends Pick<InterestPoint, 'distanceToUser'>>(
  places: readonly Place[],
) => places.map(({ distanceToUser: _, ...place }) => place);
