import type { AppState } from '@/core/store/appState';
import { foodSelector } from '@/features/park/places/foodSlice';
import { locationSelector } from '@/features/park/places/locationSlice';
import { rideSelector } from '@/features/park/places/rideSlice';
import { eventSelector } from '@/features/park/programme/eventSlice';
import { getPictures, type ContentPage } from '@/ui/content/contentPage';

const lists: ((state: AppState) => readonly ContentPage[])[] = [
  eventSelector.events,
  rideSelector.rides,
  rideSelector.games,
  foodSelector.foods,
  locationSelector.locations,
];

/** The pictures of the place or event with this id. */
export const galleryPictures = (id: string) => (state: AppState) => {
  for (const list of lists) {
    const found = list(state).find((place) => place.id === id);
    if (found) return getPictures(found);
  }
  return [];
};
