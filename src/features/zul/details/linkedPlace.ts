import type { AppState } from '@/core/store/appState';
import { foodSelector } from '@/features/food/places/foodSlice';
import { eventSelector } from '@/features/home/programme/eventSlice';
import { VeloraLatitude } from '@/features/map/distance/parkArea';
import { Categories, type Category } from '@/features/map/places/categories';
import { locationSelector } from '@/features/map/places/locationSlice';
import { rideSelector } from '@/features/map/places/rideSlice';

type Place = { id: string; locationLatitude?: number };

/** Shows of no stage are somewhere in the park. */
const eventPlaces = (state: AppState): Place[] =>
  eventSelector.events(state).map(({ id, places: [first] }) => ({
    id,
    locationLatitude: first ? first.locationLatitude : VeloraLatitude,
  }));

/** Where a place is looked for, and the category in which the map shows it. */
const sources: [select: (state: AppState) => readonly Place[], category: Category][] = [
  [locationSelector.locations, Categories.SERVICE],
  [eventPlaces, Categories.SERVICE],
  [foodSelector.foods, Categories.FOOD_AND_DRINK],
  [rideSelector.rides, Categories.RIDES],
];

/** The category of a benefit's place on the map; none for a place that the map cannot show. */
export function selectPlaceCategory(state: AppState, id: string | undefined) {
  if (!id) return undefined;
  for (const [select, category] of sources) {
    const place = select(state).find((candidate) => candidate.id === id);
    if (place) return place.locationLatitude ? category : undefined;
  }
  return undefined;
}
