/*
 * Sorts a position into a zone by its distance in metres from the park's centre, not from its
 * boundary.
 */
import { getPreciseDistance } from 'geolib';

import { parkCentre } from '@/features/park/area/parkArea';

/** In metres. */
const distanceToVelora = (latitude: number, longitude: number) =>
  getPreciseDistance({ latitude, longitude }, parkCentre);

const Area = {
  AREA_UNKNOWN: 'AREA_UNKNOWN',
  AREA_FAR: 'AREA_FAR',
  AREA_NEAR: 'AREA_NEAR',
  AREA_INSIDE: 'AREA_INSIDE',
} as const;

const INSIDE_METRES = 300;
const NEAR_METRES = 600;

/** How near a position is to the park. */
export function getArea(latitude: number, longitude: number) {
  const distance = distanceToVelora(latitude, longitude);
  // Both limits are inclusive: 300 metres is inside, 301 and 600 are near, and 601 is far.
  if (distance <= INSIDE_METRES) return Area.AREA_INSIDE;
  return distance <= NEAR_METRES ? Area.AREA_NEAR : Area.AREA_FAR;
}
