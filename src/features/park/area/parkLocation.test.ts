import { persistentStorage } from '@/core/storage/persistentStorage';

import { parkCentre, VeloraFakePosition } from './parkArea';
import { isUserInVelora, reportWithPlace } from './parkLocation';

const elsewhere = { latitude: 55.6761, longitude: 12.5683 };
const refused = { code: 1, PERMISSION_DENIED: 1 };
const noFix = { code: 3, PERMISSION_DENIED: 1 };

type Found = (reading: { coords: object }) => void;
type Failed = (error: object) => void;

/** Simulates a phone that is at this place or has this problem. */
const phone = (place: object) =>
  Object.defineProperty(navigator, 'geolocation', {
    configurable: true,
    value: {
      getCurrentPosition: (found: Found, failed: Failed) =>
        'code' in place ? failed(place) : found({ coords: place }),
    },
  });

test.each([
  ['is in the park', parkCentre, [true]],
  ['is outside the park', elsewhere, [false]],
  ['does not share the position', refused, [false]],
  ['cannot be found', noFix, []],
])('a report about a visitor who %s', async (_, place, expected) => {
  phone(place);
  const reported: boolean[] = [];
  reportWithPlace((inVelora) => void reported.push(inVelora));
  await new Promise((resolve) => setTimeout(resolve));
  expect(reported).toEqual(expected);
});

test('positions outside the park are not passed on, and developers can simulate one inside', async () => {
  phone(elsewhere);
  expect(await isUserInVelora()).toEqual({ isWithinVelora: false, userPosition: null });
  persistentStorage.useFakeLocation.set(true);
  expect((await isUserInVelora()).userPosition).toEqual(VeloraFakePosition);
  persistentStorage.useFakeLocation.set(false);
});
