import BottomSheet, { BottomSheetScrollView } from '@gorhom/bottom-sheet';
import { createRef } from 'react';
import type * as ReactNative from 'react-native';
import { DeviceEventEmitter, Image, NativeModules, Platform, Text } from 'react-native';
import { makeMutable } from 'react-native-reanimated';
import { act, create } from 'react-test-renderer';

import { LoadingSceneAnimation } from '@/app/start/LoadingSceneAnimation';
import type * as buildConfig from '@/core/config/buildConfig';
import { applyConsents } from '@/engagement/consent/applyConsents';
import { isPaymentSite } from '@/features/shop/payment/paymentAddresses';
import { appStateService } from '@/platform/appStateService';
import { ClippedPicture } from '@/platform/ClippedPicture';
import { crashReporting } from '@/platform/crashReporting';
import type { DeviceFacts } from '@/platform/deviceFacts.types';
import { facebookLogin } from '@/platform/facebookLogin';
import { firebase } from '@/platform/firebase';
import { LoopingFilm } from '@/platform/LoopingFilm';
import { NetworkPicture } from '@/platform/NetworkPicture';
import { PaymentPage } from '@/platform/PaymentPage';
import { WebPage } from '@/platform/WebPage';
import { useCameraPermission } from '@/ui/scanner/useCameraPermission';

import { phone } from './phone';

const draw = async (element: React.ReactElement) => {
  let tree!: ReturnType<typeof create>;
  await act(async () => void (tree = create(element)));
  return tree.root;
};

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

const turnApp = (state: 'background' | 'active') =>
  act(async () => DeviceEventEmitter.emit('appStateDidChange', { app_state: state }));

test('a development build finds the stand-in server where its JavaScript came from', () => {
  jest.isolateModules(() => {
    const native = jest.requireActual<{ NativeModules: object }>('react-native');
    const scriptURL = 'http://192.168.1.7:8081/index.bundle?platform=ios';
    Object.assign(native.NativeModules, { SourceCode: { getConstants: () => ({ scriptURL }) } });
    const { deviceFacts } = jest.requireActual<{ deviceFacts: DeviceFacts }>(
      '@/platform/deviceFacts',
    );
    expect(deviceFacts.ownAddress).toBe('http://192.168.1.7:8081');
  });
});

test('the width is that of the upright phone, also if a push message starts the app sideways', () => {
  /** Returns the width and height that the app takes from a screen of this size. */
  const start = (width: number, height: number, windowWidth = width) => {
    let sizes: number[] = [];
    jest.isolateModules(() => {
      const { Dimensions } = jest.requireActual<typeof ReactNative>('react-native');
      const size = { width, height, scale: 3, fontScale: 1 };
      Dimensions.set({ window: { ...size, width: windowWidth }, screen: size });
      const config = jest.requireActual<typeof buildConfig>('@/core/config/buildConfig');
      sizes = [config.getDeviceWidth(), config.getDeviceHeight()];
    });
    return sizes;
  };
  expect(start(390, 844)).toEqual([390, 844]);
  if (Platform.OS === 'android') expect(start(844, 390)).toEqual([390, 844]);
  // An unfolded phone shows the app in both positions.
  expect(start(841, 701)).toEqual([841, 701]);
  // Two apps share the screen.
  expect(start(844, 390, 420)).toEqual([420, 390]);
});

test("the bank's page stays when a button on it opens another app", async () => {
  const steps: string[] = [];
  NativeModules.RNCWebViewModule.shouldStartLoadWithLockIdentifier = (opensInPage: boolean) =>
    steps.push(opensInPage ? 'opens in the page' : 'stays on the page');
  const page = await draw(
    <PaymentPage
      url="https://bank.test"
      title="Bank"
      accepts={isPaymentSite}
      onOutside={(url) => steps.push(url)}
      onNavigate={() => {}}
      onLoad={() => {}}
      renderError={() => <></>}
    />,
  );
  const { props } = page.find(({ type }) => String(type) === 'RNCWebView');
  const follow = async (url: string, frame = {}) => {
    props.onShouldStartLoadWithRequest({ nativeEvent: { url, lockIdentifier: 1, ...frame } });
    await jest.advanceTimersByTimeAsync(0);
    return steps.splice(0);
  };
  for (const url of ['https://bank.test/approve', 'https://appswitch.mitid.dk.bank.test/']) {
    expect(await follow(url)).toEqual(['opens in the page']);
  }
  // Android waits only a moment for the answer, so it must come before the other app opens.
  for (const url of ['bank-app://approve', 'https://appswitch.mitid.dk?ticket=1']) {
    expect(await follow(url)).toEqual(['stays on the page', url]);
    expect(await follow(url, { isTopFrame: false })).toEqual(['stays on the page', url]);
  }
});

test('a film continues when the visitor returns to the app, and lets the screen go dark', async () => {
  await draw(<LoopingFilm film={1} />);
  const [film] = phone.films;
  expect(film).toMatchObject({ playing: true, keepScreenOnWhilePlaying: false });
  await turnApp('background');
  expect(film?.playing).toBe(false);
  await turnApp('active');
  expect(film?.playing).toBe(true);
});

test('a camera that the visitor allows in the phone’s settings can be used on return', async () => {
  appStateService.setup();
  phone.unwanted = ['camera'];
  const Answer = () => <Text>{String(useCameraPermission())}</Text>;
  const root = await draw(<Answer />);
  const answer = () => root.findByType(Text).props.children;
  expect(answer()).toBe('false');
  await turnApp('background');
  phone.allowed.push('camera');
  await turnApp('active');
  expect(answer()).toBe('true');
});

test('the loading animation does not flicker on a phone that shows no animations', async () => {
  const root = await draw(<LoadingSceneAnimation />);
  const end = () => {
    const [view] = root.findAll(({ type }) => (type as string) === 'LottieAnimationView');
    return act(async () => view?.props.onAnimationFinish({ nativeEvent: { isCancelled: false } }));
  };
  const wasPlayed = () => phone.viewCommands.splice(0);

  expect(wasPlayed()).toEqual([['play', 0, 75]]);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  await end();
  expect(wasPlayed()).toEqual([['play', 75, 0]]);
  await end();
  expect(wasPlayed()).toEqual([]);
});

test('the splash picture goes when the loading animation is there', async () => {
  const hide = jest.fn();
  const root = await draw(<LoadingSceneAnimation onDrawn={hide} />);
  const { props } = root.find(({ type }) => (type as string) === 'LottieAnimationView');
  expect(hide).not.toHaveBeenCalled();
  // An iPhone loads the animation before React Native listens to the view, and reports only its size.
  const report = { ios: props.onLayout, android: props.onAnimationLoaded };
  await act(async () => report[Platform.OS as 'ios' | 'android']({ nativeEvent: {} }));
  expect(hide).toHaveBeenCalled();
});

test('after a logout the usage statistics forget the member’s id', async () => {
  await firebase.setUserProperties({ custom_user_id: null });
  const { args } = phone.vendorCalls.findLast(({ name }) => name.includes('setUserPropert'))!;
  expect(args).toEqual(['custom_user_id', null]);
});

test('Android cancels a login by Facebook that has no answer after the return', async () => {
  if (Platform.OS !== 'android') return;
  const onEnd = jest.fn();
  void facebookLogin().then(onEnd);
  await turnApp('background');
  await pass(60);
  await turnApp('active');
  expect(onEnd).not.toHaveBeenCalled();
  await pass(6);
  expect(onEnd).toHaveBeenCalledWith({ token: '' });
});

test('crash reports are sent only while the visitor allows them', async () => {
  const answer = (status: boolean) => applyConsents([{ templateId: 'cE0B0wy4Z', status }]);
  const countReports = async () => {
    phone.vendorCalls = [];
    crashReporting.recordError(new Error('Lost'));
    await pass(1);
    return phone.vendorCalls.filter(({ name }) => name.endsWith('recordErrorPromise')).length;
  };
  const beforeAnswer = await countReports();
  answer(true);
  const allowed = await countReports();
  answer(false);
  expect([beforeAnswer, allowed, await countReports()]).toEqual([0, 1, 0]);
});

test('an error in a promise that nobody awaits is reported', async () => {
  await crashReporting.allow(true);
  const track = jest.fn();
  Object.assign(globalThis, {
    __DEV__: false,
    HermesInternal: { enablePromiseRejectionTracker: track },
  });
  crashReporting.start();
  track.mock.calls[0][0].onUnhandled(1, new Error('Lost'));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(JSON.stringify(phone.vendorCalls.at(-1))).toContain('Lost');
});

test('a picture whose request was lost is loaded again', async () => {
  const root = await draw(<NetworkPicture address="http://park/code.png" />);
  const view = () => root.find(({ type }) => String(type).includes('ExpoImage'));
  const first = view();
  await act(async () => first.props.onError({ nativeEvent: { error: 'Lost' } }));
  await pass(6);
  const second = view();
  expect(second === first).toBe(false);
  await act(async () => second.props.onLoad({ nativeEvent: { source: {} } }));
  await pass(3600);
  expect(view() === second).toBe(true);
});

const heroSize = { width: 390, height: 400, pictureHeight: 495 };

test('the picture of the front page is drawn again after its request was lost', async () => {
  const root = await draw(
    <ClippedPicture source="http://park/home.jpg" path="M0 0" color="black" {...heroSize} />,
  );
  const view = () => root.find(({ type }) => (type as string) === 'RNSVGImage');
  const first = view();
  const load = jest.spyOn(Image, 'prefetch').mockRejectedValueOnce(new Error('Lost'));
  await pass(16);
  expect(view() === first).toBe(true);
  load.mockResolvedValue(true);
  await pass(11);
  const second = view();
  expect(second === first).toBe(false);
  await act(async () => second.props.onLoad());
  await pass(3600);
  expect(view() === second).toBe(true);
  expect(load).toHaveBeenCalledTimes(2);
});

const url = 'http://park.test/a';
const ignore = () => {};

// Phones refuse unencrypted addresses, except in development builds.
test.each([
  ['picture', <NetworkPicture address={url} />],
  ['clipped picture', <ClippedPicture source={url} path="M0 0" color="black" {...heroSize} />],
  [
    'web page',
    <WebPage url={url} onNavigate={ignore} onOutside={ignore} renderError={() => <></>} />,
  ],
])('a release build asks for an encrypted %s', async (_, element) => {
  const addresses = async (isDevelopment: boolean) => {
    Object.assign(globalThis, { __DEV__: isDevelopment });
    const root = await draw(element);
    return root
      .findAll(({ type }) => typeof type === 'string')
      .flatMap(
        ({ props }) => JSON.stringify(props.source ?? props.src ?? '').match(/https?:[^"]*/g) ?? [],
      );
  };
  expect(await addresses(true)).toContain(url);
  expect(await addresses(false)).toContain('https://park.test/a');
});

test('a low sheet follows a slow finger with the same height, and opens no further', async () => {
  const top = makeMutable(0);
  const sheet = createRef<BottomSheet>();
  const root = await draw(
    <BottomSheet
      ref={sheet}
      index={1}
      snapPoints={[100, 800]}
      enableDynamicSizing={false}
      animatedPosition={top}
    >
      <BottomSheetScrollView>{null}</BottomSheetScrollView>
    </BottomSheet>,
  );
  const layout = { x: 0, y: 0, width: 390, height: 800 };
  const [container] = root.findAll(({ props }) => props.onLayout);
  await act(async () => container?.props.onLayout({ nativeEvent: { layout } }));
  await pass(1);
  const list = root.find(({ type }) => (type as string) === 'RCTScrollView');
  const contentOffset = { x: 0, y: 600 };
  await act(async () => list.props.onScrollBeginDrag({ nativeEvent: { contentOffset } }));
  sheet.current?.snapToIndex(0);
  await pass(1);
  expect(top.get()).toBe(700);

  // An animation starts at the time of the touch, which can be later than the time of its first frame.
  const clock = globalThis as unknown as { _getAnimationTimestamp: () => number };
  jest.spyOn(clock, '_getAnimationTimestamp').mockImplementation(() => performance.now() + 32);
  const [box] = root.findAll(({ props }) => props.jestAnimatedStyle?.value.height);
  const style = box?.props.jestAnimatedStyle;
  const { height } = style.value;
  const [content] = root.findAll(({ props }) => props.gesture?.handlers.onStart);
  const { onStart, onChange, onEnd } = content?.props.gesture.handlers ?? {};
  const event = { translationY: 0, velocityY: 0, absoluteY: 750 };
  onStart(event);
  for (; event.translationY > -20; event.translationY--) {
    onChange(event);
    await pass(0.016);
  }
  expect(style.value.height).toBeCloseTo(height, 0);
  expect(top.get()).toBe(681);
  onEnd(event);
  await pass(1);
  expect(top.get()).toBe(700);
});
