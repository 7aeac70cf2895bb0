import { getPreciseDistance } from 'geolib';

import { hasPosition, type InterestPoint } from '@/features/park/places/interestPoint';
import type { Position } from '@/platform/position.types';

type Place = Pick<InterestPoint, 'locationLatitude' | 'locationLongitude' | 'distanceToUser'>;

const measure = (from: Position, place: Place) =>
  hasPosition(place)
    ? getPreciseDistance(from, {
        latitude: place.locationLatitude,
        longitude: place.locationLongitude,
      })
    : Infinity;

/** Copies the places and adds the distance to each in metres, or null without a position. */
export const getDistanceToInterestPointsFromUser = <Item extends Place>(
  places: readonly Item[],
  from: Position | null,
): Item[] =>
  places.map((place) => ({
    ...place,
    distanceToUser: from && measure(from, place),
  }));
