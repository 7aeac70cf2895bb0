import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';

import { setHauntedHouseMedias, type HauntedHouseMedias } from './hauntedHouseMedia';

/** The films on the phone, by their codes. */
export const getStoredMedias = () =>
  (persistentStorage.hauntedHouseMedias.get() ?? {}) as HauntedHouseMedias;

/** Brings back the films of earlier visits. */
export function* setupHauntedHouse() {
  yield* put(setHauntedHouseMedias(getStoredMedias()));
}
