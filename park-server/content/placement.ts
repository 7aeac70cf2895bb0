/** The middle of the park. */
const CENTRE = { latitude: 55.2352, longitude: 11.7684 };

/** Maps of the park look this way, in degrees from north: the main gate is at their foot. */
const MAP_LOOKS = (149 * Math.PI) / 180;

const METRES_PER_DEGREE = 111_320;
const METRES_PER_DEGREE_EAST = METRES_PER_DEGREE * Math.cos((CENTRE.latitude * Math.PI) / 180);

/** Metres on the park's map, from its middle. */
export type Spot = readonly [right: number, up: number];

export function coordinates([right, up]: Spot) {
  const east = right * Math.cos(MAP_LOOKS) + up * Math.sin(MAP_LOOKS);
  const north = up * Math.cos(MAP_LOOKS) - right * Math.sin(MAP_LOOKS);
  return {
    LocationLatitude: (CENTRE.latitude + north / METRES_PER_DEGREE).toFixed(6),
    LocationLongitude: (CENTRE.longitude + east / METRES_PER_DEGREE_EAST).toFixed(6),
  };
}

export const placement = (spot: Spot) => ({
  Placement: { IsOutsideOfVelora: false, ...coordinates(spot) },
});
