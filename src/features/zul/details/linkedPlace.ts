import type { AppState } from '@/core/store/appState';
import { VeloraLatitude } from '@/features/park/area/parkArea';
import { Categories, type Category } from '@/features/park/places/categories';
import { foodSelector } from '@/features/park/places/foodSlice';
import { locationSelector } from '@/features/park/places/locationSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { eventSelector } from '@/features/park/programme/eventSlice';
import { findPlaceOnMap } from '@/features/park/programme/findEvent';

type Place = { id: string; locationLatitude?: number };

/** Events without a place use the park's own position. */
const eventPlaces = (state: AppState): Place[] =>
  eventSelector.events(state).map((event) => ({
    id: event.id,
    locationLatitude:
      event.places.length > 0 ? findPlaceOnMap(event)?.locationLatitude : VeloraLatitude,
  }));

/** The lists to search for a place, each with its category on the map. */
const sources: [select: (state: AppState) => readonly Place[], category: Category][] = [
  [locationSelector.locations, Categories.SERVICE],
  [eventPlaces, Categories.SERVICE],
  [foodSelector.foods, Categories.FOOD_AND_DRINK],
  [rideSelector.rides, Categories.RIDES],
];

/** The map category of a place. Undefined if the map cannot show the place. */
export function selectPlaceCategory(state: AppState, id: string | undefined) {
  if (!id) return undefined;
  for (const [select, category] of sources) {
    const place = select(state).find((candidate) => candidate.id === id);
    if (place) return place.locationLatitude ? category : undefined;
  }
  return undefined;
}
