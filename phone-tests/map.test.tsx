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

const onAndroid = Platform.OS === 'android' ? test : test.skip;

onAndroid(
  'the back button closes the place on the map only while the map is in front',
  async () => {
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
  },
);

/** This build has no map on Android, because it lacks the key for it. */
const withMap = Platform.OS === 'ios' ? test : test.skip;

// Google's map ignores a move that is asked for before it has loaded.
withMap('a map that loads late still moves to the visitor', async () => {
  phone.position = parkCentre;
  await app.followLink('vuruzaziv://app:100');
  const map = await app.seeMap();
  await app.see('Results: 25');
  const moves = () => phone.viewCommands.filter(([name]) => name === 'animateCamera');
  expect(moves()).toEqual([]);
  await act(async () => map.props.onMapReady());
  expect(moves()).toHaveLength(1);
  // As when the visitor comes back to the tab.
  await act(async () => map.props.onMapReady());
  expect(moves()).toHaveLength(1);
});

withMap('the map of a page shows its place from the start', async () => {
  await app.followLink(`vuruzaziv://app:6|${contentId('comet')}`);
  const map = await app.seeMap();
  const [pin] = map.findAll(({ props }) => props.coordinate);
  // With this zoom, the sheet covers a place that is farther away.
  expect(map.props.initialCamera.zoom).toBe(18);
  expect(getDistance(map.props.initialCamera.center, pin?.props.coordinate)).toBeLessThan(80);
});
