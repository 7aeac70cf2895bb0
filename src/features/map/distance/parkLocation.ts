import { getPreciseDistance, isPointInPolygon } from 'geolib';

import { isProduction } from '@/core/config/buildConfig';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { position } from '@/platform/position';
import type { Position } from '@/platform/position.types';

import { parkCentre, VeloraBoundary, VeloraFakePosition } from './parkArea';

/** The visitor's place in the park; a place outside is nobody's business. */
type ParkPosition =
  | { isWithinVelora: true; userPosition: Position }
  | { isWithinVelora: false; userPosition: null };

const outside: ParkPosition = { isWithinVelora: false, userPosition: null };

/** Nothing when the visitor does not allow it; an error when the phone cannot tell. */
export const getCurrentLocationOfUser = position.read;

export function placeInPark(userPosition: Position | null): ParkPosition {
  if (!userPosition) return outside;
  if (isPointInPolygon(userPosition, VeloraBoundary)) return { isWithinVelora: true, userPosition };
  const pretends = !isProduction() && persistentStorage.useFakeLocation.get();
  return pretends ? { isWithinVelora: true, userPosition: VeloraFakePosition } : outside;
}

/** Asks the phone afresh, and the visitor for permission when nobody has yet. */
export const isUserInVelora = async () => placeInPark(await getCurrentLocationOfUser());

/**
 * For reports that tell whether the visitor is in the park. Start it after what the visitor sees:
 * it can take long, and without a position there is no report.
 */
export const reportWithPlace = (report: (inVelora: boolean) => void) =>
  void isUserInVelora().then(
    ({ isWithinVelora }) => report(isWithinVelora),
    () => undefined,
  );

/** In metres. */
const distanceToVelora = (latitude: number, longitude: number) =>
  getPreciseDistance({ latitude, longitude }, parkCentre);

const Area = {
  AREA_UNKNOWN: 'AREA_UNKNOWN',
  AREA_FAR: 'AREA_FAR',
  AREA_NEAR: 'AREA_NEAR',
  AREA_INSIDE: 'AREA_INSIDE',
} as const;

const INSIDE = 300;
const NEAR = 600;

export function getArea(latitude: number, longitude: number) {
  const distance = distanceToVelora(latitude, longitude);
  if (distance <= INSIDE) return Area.AREA_INSIDE;
  return distance <= NEAR ? Area.AREA_NEAR : Area.AREA_FAR;
}
