import type { PageDetails, PageRecord } from '@/server/cache/assembleData';

/** Every place of the park, as the map and the lists show it: rides, food, services and events. */
export type InterestPoint = PageRecord & {
  details: PageDetails;
  /** Metres; nobody knows them while the visitor's position is unknown. */
  distanceToUser?: number | null;
};

/** The places as the phone keeps them: where the visitor stands is no news of theirs. */
export const withoutDistances = <Place extends Pick<InterestPoint, 'distanceToUser'>>(
  places: readonly Place[],
) => places.map(({ distanceToUser: _, ...place }) => place);
