import { getDistance } from 'geolib';
import { Platform } from 'react-native';
import { act } from 'react-test-renderer';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { parkCentre } from '@/features/park/area/parkArea';

import { contentId } from '../park-server/content/contentId';

import { openPhone } from './openPhone';
import { phone } from './phone';

let app: Awaited<ReturnType<typeof openPhone>>;

beforeAll(async () => {
  // This visitor has been here before, so the app opens without an intro.
  persistentStorage.lastTimeAskedForMitVeloraIntro.set(Date.now());
  app = await openPhone();
  await app.see('Open today');
});

if (Platform.OS === 'android') {
  test('the back button closes the place on the map only while the map is in front', async () => {
    await app.followLink('vuruzaziv://app:100');
    await app.press(/^the comet/i);
    await app.press('Shop');
    await app.press(/^entry/i);
    await app.see(/^day ticket/i);
    await app.pressBack();
    await app.see('Tickets and season cards');

    await app.press('Home');
    await app.see('The Comet');
    await app.pressBack();
    await app.see('Results: 25');
    await app.pressBack();
    await app.see('Open today');
  });
}

const openMap = async () => {
  await app.followLink('vuruzaziv://app:100');
  return app.seeMap();
};
const moves = () => phone.viewCommands.filter(([name]) => name === 'animateCamera');

// Google's map ignores a move that is asked for before it has loaded.
test('a map that loads late still moves to the visitor', async () => {
  phone.position = parkCentre;
  let map = await openMap();
  await app.see('Results: 25');
  expect(moves()).toEqual([]);
  // Google's map has no pins if it loads while the visitor is elsewhere.
  await app.press('Shop');
  await act(async () => map.props.onMapReady());
  await app.press('Home');
  map = await app.seeMap();
  if (Platform.OS === 'android') {
    expect(moves()).toEqual([]);
    await act(async () => map.props.onMapReady());
  }
  expect(moves()).toHaveLength(1);
  // As when the visitor comes back to the tab.
  await act(async () => map.props.onMapReady());
  expect(moves()).toHaveLength(1);
});

test('the map measures the position only while it is shown', async () => {
  const map = await openMap();
  expect(map.props.showsUserLocation).toBe(true);
  await app.press('Shop');
  expect(map.props.showsUserLocation).toBe(false);
});

test('the map of a page shows its place from the start, within the limits of its zoom', async () => {
  await app.followLink(`vuruzaziv://app:6|${contentId('comet')}`);
  const map = await app.seeMap();
  const [pin] = map.findAll(({ props }) => props.coordinate);
  const { initialCamera, minZoomLevel, cameraZoomRange } = map.props;
  // With this zoom, the sheet covers a place that is farther away.
  expect(initialCamera.zoom).toBe(18);
  expect(getDistance(initialCamera.center, pin?.props.coordinate)).toBeLessThan(80);

  if (Platform.OS === 'android') return expect(minZoomLevel).toBe(14);
  // The package would move Apple's map out of the park to keep it above a zoom level.
  expect(minZoomLevel).toBeUndefined();
  const { minCenterCoordinateDistance: nearest, maxCenterCoordinateDistance: farthest } =
    cameraZoomRange;
  expect(initialCamera.altitude).toBeGreaterThan(nearest);
  expect(initialCamera.altitude).toBeLessThan(farthest);
});
