import { Platform } from 'react-native';
import { act } from 'react-test-renderer';

import { setAppLanguage } from '@/core/config/settingsSlice';
import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { dispatchToStore, getStoreState } from '@/core/store/storeAccess';
import { mitVeloraSelector, resetFlow, setProfile } from '@/features/member/mitVeloraSlice';
import { parkCentre } from '@/features/park/area/parkArea';
import { setPaymentUrl } from '@/features/shop/purchase/purchaseSlice';
import { navigationService } from '@/navigation/navigationService';
import { splash } from '@/platform/splash';

import { logIn, openPhone } from './openPhone';
import { phone } from './phone';

let app: Awaited<ReturnType<typeof openPhone>>;

// What the phone itself does while the app is open. The tests are one visit.
beforeAll(async () => {
  // This visitor has been here before, so the app opens without an intro.
  persistentStorage.lastTimeAskedForMitVeloraIntro.set(Date.now());
  app = await openPhone();
});

test('the clock can be read on each tab, also at the second visit, and above a panel', async () => {
  await app.see('Open today');
  const seen = [phone.statusBar];
  for (const tab of ['MitVelora', 'Home', 'MitVelora', 'Zul', 'Home']) {
    await app.press(tab);
    seen.push(phone.statusBar);
  }
  const [light, dark] = ['light-content', 'dark-content'];
  expect(seen).toEqual([light, dark, light, dark, dark, light]);

  await act(async () => navigationService.navigate('FOOD_FILTER_SCENE'));
  await app.see('TYPE');
  expect(phone.statusBar).toBe(light);
  await app.press('Close');
});

test('the film of the loyalty tab plays only while the tab is shown', async () => {
  const isPlaying = () => phone.films.map(({ playing }) => playing);
  // The programme is described only in Danish.
  await act(async () => void dispatchToStore(setAppLanguage('da')));
  await app.press('Zul');
  expect(isPlaying()).toEqual([true]);
  await app.press('Home');
  expect(isPlaying()).toEqual([false]);
  await act(async () => void dispatchToStore(setAppLanguage('en')));
});

const elsewhere = { latitude: 55.6736, longitude: 12.5681 };

test.each([
  ['is in the park', parkCentre, true, ['true']],
  ['is elsewhere', elsewhere, true, ['false']],
  ['shares only an approximate position', parkCentre, false, ['false']],
  ['has switched off the location', null, true, []],
])('for statistics, a visitor who %s is asked only once', async (_, position, isExact, told) => {
  Object.assign(phone, {
    position,
    isPositionExact: isExact,
    vendorCalls: [],
    systemWindows: [],
  });
  const isNew = !phone.allowed.includes('position');
  await app.followLink('vuruzaziv://app:203');
  await app.press(/^the comet/i);
  expect(phone.systemWindows).toEqual(isNew ? ['position'] : []);
  const reports = phone.vendorCalls.map((call) => /"inVelora":"?(\w+)/.exec(JSON.stringify(call)));
  expect([...new Set(reports.flatMap((report) => report?.[1] ?? []))]).toEqual(told);
});

test('one tap sends a complaint while the keyboard is open', async () => {
  await act(async () => navigationService.navigate('REVIEW_POP_UP_SCENE'));
  await app.press('No');
  await app.type('Write to us here', 'The queue was too long');
  await app.press('Send');
  expect(app.park.phones.complaints).toEqual(['The queue was too long']);
});

const url = 'https://bank.test/pay?id=1';

test.each([
  ['web page', () => navigationService.navigate('IN_APP_WEB_VIEW_SCENE', { url })],
  [
    'payment page',
    () => {
      dispatchToStore(setPaymentUrl(url));
      navigationService.navigate('APP_SHOP_PAYING_WEBVIEW_SCENE');
    },
  ],
])('a %s that the phone has ended can be loaded again', async (_, open) => {
  await act(async () => open());
  await app.endWebPage();
  await app.see('We couldn’t load the page');
  expect(spinnerSelector.spinners(getStoreState())).toEqual([]);
  await app.press('Try again');
  expect((await app.seeWebPage()).props.source).toEqual({ uri: url });
});

test('a web page cannot read the position that the visitor shares with the app', async () => {
  expect((await app.seeWebPage()).props.geolocationEnabled).toBe(false);
});

test('a payment page cannot open an insecure page', async () => {
  await app.followPageLink('https://bank.test/approve');
  await app.followPageLink('http://bank.test/approve');
  expect(phone.opened).toEqual(['http://bank.test/approve']);
  await app.press('Close');
  await app.press('Close');
});

test('a member who says no to the phone’s question about push messages is not asked again', async () => {
  Object.assign(phone, { unwanted: ['notifications'], systemWindows: [] });
  await app.press('MitVelora');
  await logIn(app);
  const profile = { ...mitVeloraSelector.profile(getStoreState())!, hasZul: true };
  await act(async () => void dispatchToStore(setProfile(profile)));

  /** Opens the screens that ask. Returns what is in front after a while. */
  const visitScenes = async () => {
    const inFront = [];
    for (const scene of ['ZUL_BENEFIT_DETAILS_SCENE', 'HOME_SCENE', 'MIT_VELORA_SCENE'] as const) {
      // The front page asks after the intro.
      const afterIntro = resetFlow({ asLogin: true, context: 'INTRO' });
      await act(async () => void dispatchToStore(afterIntro));
      await act(async () => navigationService.navigate(scene, { id: '' }));
      await app.wait(3000);
      inFront.push(navigationService.getCurrentRoute().name);
    }
    return inFront;
  };
  const scenes = await visitScenes();
  expect(scenes).toEqual(['ZUL_BENEFIT_DETAILS_SCENE', 'HOME_SCENE', 'MIT_VELORA_SCENE']);
  // In the settings, Android asks for the second and last time.
  await act(async () => navigationService.navigate('NOTIFICAITON_PERMISSION_SCENE'));
  await app.see('Notifications are off');
  expect(phone.systemWindows).toHaveLength(Platform.OS === 'android' ? 2 : 1);
  expect(await visitScenes()).toEqual(scenes);
});

test('a photo that is ready only after the camera was closed is not used', async () => {
  await app.press('New cards');
  await app.press('Me');
  await app.press('Yes, continue');

  await app.press('Take photo');
  expect(app.buttons()).toEqual(['Close']);
  await app.startCamera();
  let finish = (_file: string) => {};
  phone.takePhoto = () => new Promise((resolve) => (finish = resolve));
  await app.press('Take photo');
  await app.press('Close');
  finish('file:///late.jpg');
  await app.see('Smile for the camera');
  expect(app.buttons()).toEqual(['Close', 'Take photo']);

  phone.takePhoto = async () => 'file:///photo.jpg';
  await app.press('Take photo');
  await app.startCamera();
  await app.press('Take photo');
  await app.see('Smile for the camera');
  expect(app.buttons()).toContain('USE PHOTO');
});

test('each start keeps the codes for the gate on the phone, without downloading them again', async () => {
  const profile = mitVeloraSelector.profile(getStoreState())!;
  const codes = profile.tickets.flatMap(({ imageUrl }) =>
    imageUrl ? `http://park${imageUrl}` : [],
  );
  expect(phone.downloads).toEqual(expect.arrayContaining(codes));
  phone.downloads = [];
  const now = Date.now();
  const [ticket] = profile.tickets;
  const tickets = [{ ...ticket!, imageUrl: '/missing.png' }, ...profile.tickets];
  await act(async () => void dispatchToStore(setProfile({ ...profile, tickets })));
  // An iPhone refuses an address that has failed, until the app ends.
  await act(async () => void dispatchToStore(setProfile({ ...profile, tickets: [...tickets] })));
  expect(phone.downloads).toEqual(['http://park/missing.png', 'http://park/missing.png#1']);
  expect(codes.filter((code) => phone.cachedPictures.get(code)! < now)).toEqual([]);
  // Without a new start: the visitor may have a connection now, and none at the gate.
  await app.wait(6000);
  expect(phone.downloads.at(-1)).toBe('http://park/missing.png#2');
});

test('the keyboard does not cover the next sheet', async () => {
  await app.press('Close');
  await app.press('Close');
  await app.press('Someone else');
  await app.press(/^no, I’ll do it/i);
  await app.type('First name', 'Liv');
  await app.press('Birthday');
  await app.see('Add birthday');
  expect(app.isKeyboardOpen()).toBe(false);
});

test('when the phone has closed only the window, the splash picture does not cover the next one', async () => {
  await app.leave();
  const hide = jest.spyOn(splash, 'hide');
  await app.comeBackToNewWindow();
  await app.see('Add birthday');
  expect(hide).toHaveBeenCalled();
});
