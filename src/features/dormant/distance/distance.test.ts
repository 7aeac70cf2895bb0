/*
 * Checks the distance limits around the park's centre and the rules for replacing a position
 * reading.
 */
import { parkCentre } from '@/features/park/area/parkArea';

import { getArea } from './getArea';
import { isBetterLocation } from './isBetterLocation';

test.each([
  [299, 'AREA_INSIDE'],
  [599, 'AREA_NEAR'],
  [601, 'AREA_FAR'],
])('%d metres from the middle is %s', (metres, area) => {
  // Moves north only, turning metres into degrees of latitude: 299 metres is about 0.0027 degrees.
  expect(getArea(parkCentre.latitude + metres / 111_340, parkCentre.longitude)).toBe(area);
});

// The accuracy cases lie on both sides of the 200 metre limit: 155 - 5 = 150 passes, 206 - 5 = 201
// does not.
test.each([
  ['the first', { time: 0, accuracy: 900 }, null, true],
  ['much newer', { time: 120_001, accuracy: 900 }, { time: 0, accuracy: 5 }, true],
  ['a little newer and worse', { time: 120_000, accuracy: 155 }, { time: 0, accuracy: 5 }, true],
  ['newer and far worse', { time: 120_000, accuracy: 206 }, { time: 0, accuracy: 5 }, false],
  ['older and better', { time: 0, accuracy: 4 }, { time: 9, accuracy: 5 }, true],
  ['as good, at the same time', { time: 0, accuracy: 5 }, { time: 0, accuracy: 5 }, false],
])('a reading that is %s', (_, fix, best, isBetter) => {
  expect(isBetterLocation(fix, best)).toBe(isBetter);
});
