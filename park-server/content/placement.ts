/** The middle of the park. */
const CENTRE = { latitude: 55.2352, longitude: 11.7684 };

/** The direction at the top of the park's map (149° from north), in radians. */
const MAP_DIRECTION = (149 * Math.PI) / 180;

const METRES_PER_DEGREE = 111_320;
const METRES_PER_DEGREE_EAST = METRES_PER_DEGREE * Math.cos((CENTRE.latitude * Math.PI) / 180);

/** A place on the park's map, in metres from its middle. */
export type Spot = readonly [right: number, up: number];

export function coordinates([right, up]: Spot) {
  const east = right * Math.cos(MAP_DIRECTION) + up * Math.sin(MAP_DIRECTION);
  const north = up * Math.cos(MAP_DIRECTION) - right * Math.sin(MAP_DIRECTION);
  return {
    LocationLatitude: (CENTRE.latitude + north / METRES_PER_DEGREE).toFixed(6),
    LocationLongitude: (CENTRE.longitude + east / METRES_PER_DEGREE_EAST).toFixed(6),
  };
}

export const placement = (spot: Spot) => ({
  Placement: { IsOutsideOfVelora: false, ...coordinates(spot) },
});
