import {
  Accuracy,
  getCurrentPositionAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
  type LocationObject,
} from 'expo-location';

import type { PhonePosition } from './position.types';

const POSITION_TIMEOUT_MS = 15_000;
/** Smaller movements are not reported. */
const MIN_MOVE_METRES = 5;

const toPosition = ({ coords: { latitude, longitude } }: LocationObject) => ({
  latitude,
  longitude,
});

const timeout = () =>
  new Promise<never>((_, reject) => {
    setTimeout(
      () => reject(new Error('The phone did not find its position in time')),
      POSITION_TIMEOUT_MS,
    );
  });

export const position: PhonePosition = {
  read: async () => {
    const { granted } = await requestForegroundPermissionsAsync();
    if (!granted) return null;
    const reading = getCurrentPositionAsync({ accuracy: Accuracy.Highest });
    return toPosition(await Promise.race([reading, timeout()]));
  },
  watch: (onMove) => {
    const options = { accuracy: Accuracy.High, distanceInterval: MIN_MOVE_METRES };
    const watching = watchPositionAsync(
      options,
      (moved) => onMove(toPosition(moved)),
      () => undefined,
    );
    // It fails when there is no permission or positioning is turned off. Then there are no positions.
    watching.catch(() => undefined);
    return () => void watching.then((watch) => watch.remove()).catch(() => undefined);
  },
};
