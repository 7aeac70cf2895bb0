import type { AppState } from '@/core/store/appState';
import { foodSelector } from '@/features/food/places/foodSlice';
import { eventSelector } from '@/features/home/programme/eventSlice';
import type { InterestPoint } from '@/features/map/places/interestPoint';
import { locationSelector } from '@/features/map/places/locationSlice';
import { rideSelector } from '@/features/map/places/rideSlice';

type WithPictures = Pick<InterestPoint, 'media' | 'introductionImage'>;

/** The URLs of a place's pictures; the main picture if it has no others. */
export const getPictures = ({ media, introductionImage }: WithPictures): string[] => {
  const urls = media.map(({ url }) => url);
  if (urls.length > 0) return urls;
  return introductionImage ? [introductionImage] : [];
};

const lists: ((state: AppState) => readonly (WithPictures & { id: string })[])[] = [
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
