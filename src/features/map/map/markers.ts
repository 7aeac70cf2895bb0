import type { AppState } from '@/core/store/appState';
import { createAppSelector } from '@/core/store/select';
import { categoryFilters } from '@/features/map/filters/categoryFilters';
import { foodSelector } from '@/features/park/places/foodSlice';
import { hasPosition, type InterestPoint } from '@/features/park/places/interestPoint';
import { locationSelector } from '@/features/park/places/locationSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { getUniqueInterestPoints } from '@/features/park/places/sortPlaces';
import { eventSelector } from '@/features/park/programme/eventSlice';
import { findPlaceOnMap } from '@/features/park/programme/findEvent';
import type { Position } from '@/platform/position.types';

import { showSelector } from './categoryToShowSlice';
import { getMarkerKind, type MarkerKind } from './markerKinds';

/** A pin on the map. It has no distance, so it does not change when the visitor walks. */
export type MapMarker = { id: string; title: string; position: Position; kind: MarkerKind };

type PlaceOnMap = Pick<InterestPoint, 'id' | 'title' | 'keywords'> &
  Pick<InterestPoint, 'locationLatitude' | 'locationLongitude'>;

const toMarker = (place: PlaceOnMap): MapMarker => ({
  id: place.id,
  title: place.title ?? '',
  position: { latitude: place.locationLatitude, longitude: place.locationLongitude },
  kind: getMarkerKind(place),
});

/** Removes duplicate ids, because the map could not remove both pins later. */
const toMarkers = (places: readonly PlaceOnMap[]) =>
  getUniqueInterestPoints(places).filter(hasPosition).map(toMarker);

/** The places of the selected category that match its filter. */
export const categoryMarkers = createAppSelector(
  [(state: AppState) => categoryFilters[showSelector.categories(state)].places(state)],
  toMarkers,
);

/** An event is shown at its first stage in the park. */
const events = (state: AppState): PlaceOnMap[] =>
  eventSelector.events(state).flatMap((event) => {
    const stage = findPlaceOnMap(event);
    return stage ? [{ ...event, ...stage }] : [];
  });

const lists: ((state: AppState) => readonly PlaceOnMap[])[] = [
  rideSelector.rides,
  foodSelector.foods,
  locationSelector.locations,
  rideSelector.games,
  events,
];

/** The pin of the place with this id, or an empty list. */
export const pageMarkers = createAppSelector(
  [
    (state: AppState, id: string) =>
      lists.flatMap((list) => list(state).filter((place) => place.id === id)),
  ],
  toMarkers,
);
