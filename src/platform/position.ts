import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
  type LocationObject,
  type LocationPermissionResponse,
} from 'expo-location';

import { keyValueStore } from './keyValueStore';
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

/** Android would ask the visitor to switch on the location, also when it is only for statistics. */
const quietly = { mayShowUserSettingsDialog: false };

/** An approximate position can be kilometres away, so it is of no use in the park. */
const isExact = ({ granted, android, ios }: LocationPermissionResponse) =>
  granted && (android?.accuracy === 'fine' || ios?.accuracy === 'full');

/** Is stored if the visitor has closed the first question without an answer. */
const CLOSED = 'positionQuestionClosed';

/**
 * Asks only those who have not answered yet: on Android each request sends the app to the background
 * for a moment.
 */
async function mayReadPosition() {
  const known = await getForegroundPermissionsAsync();
  const mayAsk = known.canAskAgain || (await keyValueStore.getItem(CLOSED)) !== null;
  if (known.granted || !mayAsk) return isExact(known);
  const answer = await requestForegroundPermissionsAsync();
  // After a first "no", Android lets the app ask once more. An iPhone never does, and shows nothing.
  const isClosed = known.status === 'undetermined' && !answer.granted && !answer.canAskAgain;
  if (isClosed) await keyValueStore.setItem(CLOSED, 'true');
  else await keyValueStore.removeItem(CLOSED);
  return isExact(answer);
}

export const position: PhonePosition = {
  read: async () => {
    if (!(await mayReadPosition())) return null;
    const reading = getCurrentPositionAsync({ ...quietly, accuracy: Accuracy.Highest });
    return toPosition(await Promise.race([reading, timeout()]));
  },
  watch: (onMove) => {
    const options = {
      ...quietly,
      accuracy: Accuracy.High,
      distanceInterval: MIN_MOVE_METRES,
    };
    const start = async () => {
      if (!isExact(await getForegroundPermissionsAsync())) return;
      return watchPositionAsync(
        options,
        (moved) => onMove(toPosition(moved)),
        () => undefined,
      );
    };
    // It fails when positioning is turned off. Then there are no positions.
    const watching = start().catch(() => undefined);
    return () => void watching.then((watch) => watch?.remove());
  },
};
