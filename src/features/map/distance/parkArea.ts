import type { Position } from '@/platform/position.types';

/*
 * Where the park lies, in degrees. Whoever moves the park changes these, and the drawing of its
 * grounds in `pictures/parkPlan.ts`.
 */

export const VeloraLatitude = 55.2352;
const VeloraLongitude = 11.7684;
export const parkCentre: Position = { latitude: VeloraLatitude, longitude: VeloraLongitude };

/** The map looks this way, in degrees from north: the main gate is at its foot. */
export const MAP_HEADING = 149;

/** The fence, corner by corner; the last one joins the first. */
export const VeloraBoundary: Position[] = [
  { latitude: 55.2375, longitude: 11.76901 },
  { latitude: 55.23598, longitude: 11.76455 },
  { latitude: 55.23344, longitude: 11.76585 },
  { latitude: 55.23314, longitude: 11.77057 },
  { latitude: 55.23566, longitude: 11.77233 },
];

/** Where a developer far away stands in the park. */
export const VeloraFakePosition: Position = { latitude: 55.23546, longitude: 11.76794 };
