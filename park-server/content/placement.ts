/** The middle of the park; everything in it is placed by metres to the east and north of here. */
const CENTRE = { latitude: 55.2352, longitude: 11.7684 };

const METRES_PER_DEGREE = 111_320;
const METRES_PER_DEGREE_EAST = METRES_PER_DEGREE * Math.cos((CENTRE.latitude * Math.PI) / 180);

export type Spot = readonly [east: number, north: number];

export const coordinates = ([east, north]: Spot) => ({
  LocationLatitude: (CENTRE.latitude + north / METRES_PER_DEGREE).toFixed(6),
  LocationLongitude: (CENTRE.longitude + east / METRES_PER_DEGREE_EAST).toFixed(6),
});

export const placement = (spot: Spot) => ({
  Placement: { IsOutsideOfVelora: false, ...coordinates(spot) },
});
