import type { AppSettings } from '@/core/config/settingsSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { Ride } from '@/features/park/places/assembleRides';

const { rides, games, settings } = persistentStorage;

/** Rides and games arrive in one list and are stored in two. */
export const ridesAndGames = {
  get: () => [...(rides.get() ?? []), ...(games.get() ?? [])],
  save: (list: Ride[]) =>
    Promise.all([
      rides.save(list.filter(({ isGame }) => !isGame)),
      games.save(list.filter(({ isGame }) => isGame)),
    ]),
};

/** The settings arrive as a list with one record, and are stored once for both languages. */
export const settingsRecord = {
  get: (): AppSettings[] => [settings.get() ?? {}],
  save: async ([first]: AppSettings[]) => first && settings.save(first),
};
