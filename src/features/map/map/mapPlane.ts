import { MAP_HEADING, parkCentre } from '@/features/park/area/parkArea';
import type { Position } from '@/platform/position.types';

/** Metres from the middle of the park to the right and up, as seen on the map. */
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

const WORLD_WIDTH_POINTS = 256;
const EQUATOR_METRES = 40_075_017;

/** At zoom level 0 the whole world is 256 points wide; each level doubles that. */
const pointsAtZoom0 =
  WORLD_WIDTH_POINTS / (EQUATOR_METRES * Math.cos(toRadians(parkCentre.latitude)));

export const toPointsPerMetre = (zoom: number) => pointsAtZoom0 * 2 ** zoom;
export const toZoom = (pointsPerMetre: number) => Math.log2(pointsPerMetre / pointsAtZoom0);
