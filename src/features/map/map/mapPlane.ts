import { MAP_HEADING, parkCentre } from '@/features/map/distance/parkArea';
import type { Position } from '@/platform/position.types';

/** Metres to the right of the park's middle and up from it, on the map as it is drawn. */
export type Spot = { right: number; up: number };

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

const METRES_PER_DEGREE = 111_320;
const metresPerDegreeEast = METRES_PER_DEGREE * Math.cos(toRadians(parkCentre.latitude));
const [cos, sin] = [Math.cos(toRadians(MAP_HEADING)), Math.sin(toRadians(MAP_HEADING))];

export function toSpot({ latitude, longitude }: Position): Spot {
  const east = (longitude - parkCentre.longitude) * metresPerDegreeEast;
  const north = (latitude - parkCentre.latitude) * METRES_PER_DEGREE;
  return { right: east * cos - north * sin, up: east * sin + north * cos };
}

export const toPosition = ({ right, up }: Spot): Position => ({
  latitude: parkCentre.latitude + (up * cos - right * sin) / METRES_PER_DEGREE,
  longitude: parkCentre.longitude + (right * cos + up * sin) / metresPerDegreeEast,
});

const WORLD = 256;
const EQUATOR = 40_075_017;

/** Map providers count zoom in doublings of a world that is 256 points wide. */
const pointsAtZoom0 = WORLD / (EQUATOR * Math.cos(toRadians(parkCentre.latitude)));

export const toPointsPerMetre = (zoom: number) => pointsAtZoom0 * 2 ** zoom;
export const toZoom = (pointsPerMetre: number) => Math.log2(pointsPerMetre / pointsAtZoom0);
