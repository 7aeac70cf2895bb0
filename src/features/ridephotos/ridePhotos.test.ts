import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY, HOUR, MINUTE, SECOND } from '@/core/time/durations';
import { logOutRequest } from '@/features/account/login/loginActions';
import { navigationService } from '@/navigation/navigationService';
import { files } from '@/platform/files';

import type { Mood } from '../../../park-server/moods';
import { parkDay, parkTime } from '../../../park-server/parkTime';
import { danishLabels } from '../../../park-server/texts/danishLabels';

import { fetchRideMedia, isOnPhone } from './media/fetchRideMedia';
import { assembleRidePhotoItems } from './photos/assembleRidePhotos';
import { refreshRidePhotos } from './photos/refreshRidePhotos';
import { getActiveTourPass, getDaysToSave, getRoundedDaysLeft } from './photos/ridePhotoHelpers';
import {
  handleRidePhotosLinkRequest,
  handleRidePhotosScanPhotoRequest,
  saveRidePhotosMediaToCameraRollRequest,
} from './ridePhotoActions';
import { resetRidePhotos, ridePhotosSelector } from './ridePhotosSlice';

holdClock();

async function openAs(name: string, ...moods: Mood[]) {
  const app = createTestApp({ labels: danishLabels, park: { moods } });
  const { store } = app;
  app.render();
  await app.logIn(name);
  const scan = (code: string) => {
    const settled: string[] = [];
    const note = (word: string) => () => void settled.push(word);
    store.dispatch(handleRidePhotosScanPhotoRequest(code, note('done'), note('again')));
    return settled;
  };
  const photos = () =>
    ridePhotosSelector.ridePhotos(store.getState()).map(({ imageCode }) => imageCode);
  return { ...app, scan, photos };
}

const link = (code: string) => `https://velora.test/turfoto?ID=${code}`;
const refuseWith = (code: number): Mood => ({ path: 'ScanRidePhoto', refuse: 'Nej', code });

test.each<[string, string, Mood | undefined, { inScanner?: string; alert?: string; end: string }]>([
  ['another kind of code', 'velora', undefined, { inScanner: '', end: 'again' }],
  [
    'the first error code about the scanned code',
    link('A'),
    refuseWith(1201),
    { inScanner: 'Nej', end: 'done' },
  ],
  [
    'the last error code about the scanned code',
    link('A'),
    refuseWith(1249),
    { inScanner: 'Nej', end: 'done' },
  ],
  [
    'the error code before them',
    link('A'),
    refuseWith(1200),
    { alert: danishTexts.ErrorTextGeneric, end: 'again' },
  ],
  [
    'the error code after them',
    link('A'),
    refuseWith(1250),
    { alert: danishTexts.ErrorTextGeneric, end: 'again' },
  ],
  [
    'no connection',
    link('A'),
    { path: 'ScanRidePhoto', drop: true },
    { alert: danishTexts.GeneralNoInternetDescription, end: 'again' },
  ],
  ['a login that has ended', link('A'), { path: 'ScanRidePhoto', status: 403 }, { end: 'again' }],
])('a scan with %s shows the error in the right place', async (_, code, mood, expected) => {
  const { store, alert, scan } = await openAs('anna', ...(mood ? [mood] : []));
  const settled = scan(code);
  await advanceClock(2900);
  const inScanner = () => {
    const state = store.getState();
    if (!ridePhotosSelector.photoScanLegit(state)) return ridePhotosSelector.photoScanError(state);
  };
  expect([inScanner(), alert()]).toEqual([expected.inScanner, expected.alert]);
  await advanceClock(200);
  expect(inScanner()).toBeUndefined();
  expect(settled).toEqual([expected.end]);
  expect(spinnerSelector.spinners(store.getState())).toEqual([]);
});

test('a new photo is shown first, and a second code during the request is rejected', async () => {
  // In the evening, all photos of the day have been taken.
  jest.setSystemTime(parkTime(parkDay(Date.now()), 20));
  const { store, park, scan, photos, requests, run } = await openAs('signe', {
    path: 'ScanRidePhoto',
    delay: 500,
  });
  await run(refreshRidePhotos);
  expect(photos()).toEqual(['SIGNE-1', 'SIGNE-4', 'SIGNE-2', 'SIGNE-3']);
  const first = scan(link('FALD-1'));
  const second = scan(link('FALK-1'));
  await advanceClock(600);
  expect([first, second]).toEqual([['done'], ['again']]);
  expect(requests('ScanRidePhoto')).toBe(1);
  const inFront = () => photos()[ridePhotosSelector.newRidePhotoIndex(store.getState())];
  expect(inFront()).toBe('FALD-1');
  scan(link('FALD-1'));
  await advanceClock(600);
  expect(photos()).toHaveLength(5);
  // A locked photo without an end date.
  const data = { RidePhotoImage: { ImageCode: 'SVING-1', TakenAt: '/Date(1000)/' } };
  park.moods.add({ path: 'ScanRidePhoto', data });
  scan(link('SVING-1'));
  await advanceClock(600);
  expect(inFront()).toBe('SVING-1');
});

test.each<[string, Mood[], string]>([
  ['a late list', [{ path: 'GetRidePhotoData', late: 5000, times: 1 }], 'FALD-1'],
  ['a lost answer', [{ path: 'ScanRidePhoto', lose: true }], 'FALD-1'],
  ['a lost answer about a known photo', [{ path: 'ScanRidePhoto', lose: true }], 'SIGNE-4'],
])('a scanned photo and all others are there after %s', async (_, moods, code) => {
  const { run, scan, photos, park, alerts } = await openAs('signe');
  await run(refreshRidePhotos);
  const all = new Set([...photos(), code]);
  await advanceClock(20 * 60_000);
  moods.forEach(park.moods.add);
  const loading = run(refreshRidePhotos);
  await advanceClock(100);
  const settled = scan(link(code));
  await advanceClock(20_000);
  await loading;
  expect([new Set(photos()), settled, alerts()]).toEqual([all, ['done'], []]);
});

test('after a change of language, a scan shows the older photos too, in the new language', async () => {
  const { run, store, scan, photos } = await openAs('signe');
  await run(refreshRidePhotos);
  persistentStorage.language.set('en', true);
  await run(refreshRidePhotos);
  persistentStorage.language.set('da', true);
  scan(link('FALD-1'));
  await advanceClock(1000);
  persistentStorage.language.set('en', true);
  scan(link('FALK-1'));
  await advanceClock(1000);
  expect(new Set(photos())).toEqual(
    new Set(['SIGNE-1', 'SIGNE-2', 'SIGNE-3', 'SIGNE-4', 'FALD-1', 'FALK-1']),
  );
  const rides = ridePhotosSelector.ridePhotos(store.getState()).map(({ photoSite }) => photoSite);
  expect(rides.filter((ride) => !ride?.title.startsWith('The '))).toEqual([]);
});

test.each<[string, Partial<Mood>, string]>([
  ['without a connection', { drop: true }, danishTexts.GeneralNoInternetDescription],
  ['that was deleted', { status: 404 }, danishTexts.ErrorTextGeneric],
])('a photo %s is not saved, and the visitor reads why', async (_, mood, reason) => {
  const { store, alerts } = await openAs('signe', { path: '.jpg', ...mood });
  store.dispatch(saveRidePhotosMediaToCameraRollRequest('/media/coaster-photo.jpg', 'FALK-1'));
  await advanceClock(1000);
  expect(alerts()).toEqual([reason]);
  expect(spinnerSelector.spinners(store.getState())).toEqual([]);
});

test('a slow download does not lock the app, and its failure covers no other page', async () => {
  const { store, alerts } = await openAs('signe', { path: '.jpg', delay: 20_000, drop: true });
  const route = jest.spyOn(navigationService, 'getCurrentRoute');
  const show = (key: string) => route.mockReturnValue({ key, name: 'MIT_VELORA_SCENE' });
  show('photos');
  store.dispatch(saveRidePhotosMediaToCameraRollRequest('/media/coaster-photo.jpg', 'FALK-1'));
  await advanceClock(1000);
  expect(spinnerSelector.spinners(store.getState())).toHaveLength(1);
  await advanceClock(2000);
  expect(spinnerSelector.spinners(store.getState())).toEqual([]);
  show('ticket');
  await advanceClock(60_000);
  expect(alerts()).toEqual([]);
  show('photos');
  await advanceClock(2000);
  expect(alerts()).toEqual([danishTexts.GeneralNoInternetDescription]);
  route.mockRestore();
});

test.each([
  ['the scanner', true, 'SCAN_PHOTO_RIDE_PHOTOS_SCENE'],
  ['the photos', false, 'MIT_VELORA_SCENE'],
])('%s opens within 2 s if the network answers nothing', async (_, hasSeen, scene) => {
  const { store, opened } = await openAs('signe', { path: 'GetRidePhotoData', delay: MINUTE });
  persistentStorage.seenRidePhotoInstructions.set(hasSeen);
  store.dispatch(handleRidePhotosLinkRequest());
  await advanceClock(2 * SECOND);
  expect(opened.map(({ name }) => name)).toEqual([scene]);
  expect(spinnerSelector.spinners(store.getState())).toEqual([]);
});

test('photos are reloaded every 15 minutes, and removed when they expire or at logout', async () => {
  const { store, park, photos, requests, run } = await openAs('signe');
  const calls = () => requests('GetRidePhotoData');
  await run(refreshRidePhotos);
  await advanceClock(14 * 60_000);
  await run(refreshRidePhotos);
  expect(calls()).toBe(1);
  await advanceClock(60_000);
  await run(refreshRidePhotos);
  expect(calls()).toBe(2);

  park.moods.add({ path: 'GetRidePhotoData', drop: true });
  jest.setSystemTime(Date.now() + 6 * DAY);
  await run(refreshRidePhotos);
  expect(photos()).not.toContain('SIGNE-3');

  const shared = { imgUrl: '/media/coaster-photo.jpg', imageCode: 'SIGNE-1', isVideo: false };
  await run(fetchRideMedia, shared, () => true);
  expect(await isOnPhone(shared)).toBe(true);
  persistentStorage.seenRidePhotoInstructions.set(true);
  // A film on a bad connection.
  const late = { ...shared, imageCode: 'SIGNE-2' };
  const save = files.saveFileToPath;
  jest.spyOn(files, 'saveFileToPath').mockImplementationOnce(async (...target) => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return save(...target);
  });
  void run(fetchRideMedia, late, () => true);
  await advanceClock(100);
  store.dispatch(logOutRequest());
  await advanceClock(10_000);
  const { ridePhotos, lastUpdatedRidePhotos, seenRidePhotoInstructions } = persistentStorage;
  expect(photos()).toEqual([]);
  for (const language of ['da', 'en']) {
    persistentStorage.language.set(language);
    expect(ridePhotos.get() ?? []).toEqual([]);
    expect(lastUpdatedRidePhotos.get()).toBeNull();
  }
  expect(seenRidePhotoInstructions.get()).toBeFalsy();
  await advanceClock();
  expect([await isOnPhone(shared), await isOnPhone(late)]).toEqual([false, false]);
});

test('a visitor with a full phone reads why a photo cannot be saved', async () => {
  const { run, alert } = await openAs('signe');
  jest.spyOn(files, 'saveFileToPath').mockRejectedValue(new Error('No space left on device'));
  jest.spyOn(files, 'isPhoneFull').mockReturnValue(true);
  await run(fetchRideMedia, { imgUrl: '/a.jpg', imageCode: 'SIGNE-1', isVideo: false }, () => true);
  expect(alert()).toBe(danishTexts.PhoneFull);
});

test('saved photos are shown before the server answers', async () => {
  const { store, photos, run } = await openAs('signe', {
    path: 'GetRidePhotoData',
    delay: 5000,
    times: 2,
  });
  const first = run(refreshRidePhotos);
  await advanceClock(5000);
  await first;
  store.dispatch(resetRidePhotos());
  persistentStorage.lastUpdatedRidePhotos.set(null);
  void run(refreshRidePhotos);
  expect(photos()).toHaveLength(4);
  await advanceClock(5000);
});

test('photos are sorted by day, ride and time, with or without a ride', () => {
  const photo = (ImageCode: string, taken: string | null, Title?: string) => ({
    ImageCode,
    TakenAt: taken && `/Date(${Date.parse(taken)})/`,
    Site: Title ? { Id: Title, Title } : null,
  });
  const { ridePhotos } = assembleRidePhotoItems({
    RidePhotos: [
      photo('no time', null, 'Aben'),
      photo('yesterday', '2026-07-01T12:00+02:00', 'Aben'),
      photo('å', '2026-07-02T12:00+02:00', 'Ålen'),
      photo('z early', '2026-07-02T11:00+02:00', 'Zebraen'),
      photo('z late', '2026-07-02T13:00+02:00', 'Zebraen'),
      photo('no ride', '2026-07-02T10:00+02:00'),
    ],
  });
  expect(ridePhotos.map(({ imageCode }) => imageCode)).toEqual([
    'no ride',
    'z late',
    'z early',
    'å',
    'yesterday',
    'no time',
  ]);
});

test.each([
  ['2026-07-02T04:59:59+02:00', false],
  ['2026-07-02T05:00:00+02:00', true],
  ['2026-07-03T05:00:00+02:00', true],
  ['2026-07-03T05:00:01+02:00', false],
])('at %s a pass for 2 July is active: %s', (now, isActive) => {
  jest.setSystemTime(new Date(now));
  const pass = { id: 'pass', activeDate: Date.parse('2026-07-02T00:00+02:00') };
  expect(getActiveTourPass([{ id: 'without a day' }, pass])).toBe(isActive ? pass : null);
});

test.each([
  [36, 2, 2],
  [24, 1, 2],
  [23, 1, 1],
  [11, 1, 1],
  [-60, 0, 0],
])('%s hours before its end a photo has %s days on the tab and %s in full', (hours, tab, full) => {
  const photo = { validUntil: Date.now() + hours * HOUR };
  expect([getRoundedDaysLeft(photo), getDaysToSave(photo)]).toEqual([tab, full]);
});
