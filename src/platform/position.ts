import {
  Accuracy,
  getCurrentPositionAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
  type LocationObject,
} from 'expo-location';

import type { PhonePosition } from './position.types';

const PATIENCE = 15_000;
/** In metres; a visitor who stands still is no news. */
const STEP = 5;

const toPosition = ({ coords: { latitude, longitude } }: LocationObject) => ({
  latitude,
  longitude,
});

const tooLate = () =>
  new Promise<never>((_, reject) => {
    setTimeout(() => reject(new Error('The phone does not find its position')), PATIENCE);
  });

export const position: PhonePosition = {
  read: async () => {
    const { granted } = await requestForegroundPermissionsAsync();
    if (!granted) return null;
    const reading = getCurrentPositionAsync({ accuracy: Accuracy.Highest });
    return toPosition(await Promise.race([reading, tooLate()]));
  },
  watch: (onMove) => {
    const options = { accuracy: Accuracy.High, distanceInterval: STEP };
    const watching = watchPositionAsync(
      options,
      (moved) => onMove(toPosition(moved)),
      () => undefined,
    );
    // Without the permission, or with the phone's positioning off, there is nothing to tell.
    watching.catch(() => undefined);
    return () => void watching.then((watch) => watch.remove()).catch(() => undefined);
  },
};
