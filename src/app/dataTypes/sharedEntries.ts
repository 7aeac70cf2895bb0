import type { AppSettings } from '@/core/config/settingsSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { Ride } from '@/features/map/places/assembleRides';

const { rides, games, settings } = persistentStorage;

/** Rides and games arrive as one list and are kept as two. */
export const ridesAndGames = {
  get: () => [...(rides.get() ?? []), ...(games.get() ?? [])],
  set: (list: Ride[]) => {
    rides.set(list.filter(({ isGame }) => !isGame));
    games.set(list.filter(({ isGame }) => isGame));
  },
};

/** The settings are a list of one, and one record for both languages. */
export const settingsRecord = {
  get: (): AppSettings[] => [settings.get() ?? {}],
  set: ([first]: AppSettings[]) => first && settings.set(first),
};
