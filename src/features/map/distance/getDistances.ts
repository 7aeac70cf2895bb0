import { getPreciseDistance } from 'geolib';

import type { InterestPoint } from '@/features/map/places/interestPoint';
import type { Position } from '@/platform/position.types';

type Place = Pick<InterestPoint, 'locationLatitude' | 'locationLongitude' | 'distanceToUser'>;

/** Copies the places and adds the distance to each in metres, or null without a position. */
export const getDistanceToInterestPointsFromUser = <Item extends Place>(
  places: readonly Item[],
  from: Position | null | undefined,
): Item[] =>
  places.map((place) => ({
    ...place,
    distanceToUser: from
      ? getPreciseDistance(from, {
          latitude: place.locationLatitude,
          longitude: place.locationLongitude,
        })
      : null,
  }));
