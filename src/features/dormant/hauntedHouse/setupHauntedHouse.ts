import { put } from 'typed-redux-saga';

import { persistentStorage } from '@/core/storage/persistentStorage';

import { setHauntedHouseMedias, type HauntedHouseMedias } from './hauntedHouseMedia';

/** The videos saved on the phone, by code. */
export const getStoredMedias = () =>
  (persistentStorage.hauntedHouseMedias.get() ?? {}) as HauntedHouseMedias;

/** Loads the saved videos into the store. */
export function* setupHauntedHouse() {
  yield* put(setHauntedHouseMedias(getStoredMedias()));
}
