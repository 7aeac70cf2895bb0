import { isPointInPolygon } from 'geolib';

import { isProduction } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { position } from '@/platform/position';
import type { Position } from '@/platform/position.types';

import { VeloraBoundary, VeloraFakePosition } from './parkArea';

/** The visitor's position while in the park. Positions outside are not passed on, for privacy. */
type ParkPosition =
  | { isWithinVelora: true; userPosition: Position }
  | { isWithinVelora: false; userPosition: null };

const outside: ParkPosition = { isWithinVelora: false, userPosition: null };

/**
 * Returns null when the visitor does not allow it; rejects when the phone cannot find its position.
 */
export const getCurrentLocationOfUser = position.read;

export function placeInPark(userPosition: Position | null): ParkPosition {
  if (!userPosition) return outside;
  if (isPointInPolygon(userPosition, VeloraBoundary)) return { isWithinVelora: true, userPosition };
  const pretends = !isProduction() && persistentStorage.useFakeLocation.get();
  return pretends ? { isWithinVelora: true, userPosition: VeloraFakePosition } : outside;
}

/** Reads the position again, and asks for permission if the visitor has not decided yet. */
export const isUserInVelora = async () => placeInPark(await getCurrentLocationOfUser());

/**
 * For statistics that include whether the visitor is in the park. Call it after updating the
 * screen: reading the position can take long, and without one nothing is reported.
 */
export const reportWithPlace = (report: (inVelora: boolean) => void) =>
  void isUserInVelora().then(
    ({ isWithinVelora }) => report(isWithinVelora),
    () => undefined,
  );
