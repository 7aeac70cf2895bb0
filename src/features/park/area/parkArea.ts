import type { Position } from '@/platform/position.types';

/*
 * The position of the park, in degrees. If the park moves, also change the drawing of its grounds
 * in `pictures/parkPlan.ts`.
 */

export const VeloraLatitude = 55.2352;
const VeloraLongitude = 11.7684;
export const parkCentre: Position = { latitude: VeloraLatitude, longitude: VeloraLongitude };

/**
 * Direction at the top of the map, in degrees clockwise from north: the main gate is at the bottom.
 */
export const MAP_HEADING = 149;

/** The corners of the fence; the last one connects to the first. */
export const VeloraBoundary: Position[] = [
  { latitude: 55.2375, longitude: 11.76901 },
  { latitude: 55.23598, longitude: 11.76455 },
  { latitude: 55.23344, longitude: 11.76585 },
  { latitude: 55.23314, longitude: 11.77057 },
  { latitude: 55.23566, longitude: 11.77233 },
];

/** The position used for developers who are not in the park. */
export const VeloraFakePosition: Position = { latitude: 55.23546, longitude: 11.76794 };
