import type { PageDetails, PageRecord } from '@/server/cache/assembleData';

/**
 * The fields that all places on the map and in the lists share: rides, restaurants, services and
 * events.
 */
export type InterestPoint = PageRecord & {
  details: PageDetails;
  /** In metres; missing while the visitor's position is unknown. */
  distanceToUser?: number | null;
};

/** Removes the distances before the places are stored on the phone. */
export const withoutDistances = <Place extends Pick<InterestPoint, 'distanceToUser'>>(
  places: readonly Place[],
) => places.map(({ distanceToUser: _, ...place }) => place);
