import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';

import { mainRoutes } from '@/app/navigators/mainRoutes';
import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { openNavigation } from '@/app/testNavigation';
import { MINUTE } from '@/core/time/durations';
import { navigationRef, navigationService } from '@/navigation/navigationService';
import type { CameraState, CodeCamera } from '@/platform/codeCamera.types';
import { recordedCalls } from '@/platform/recordedCalls';

import { QrScanner } from './QrScanner';
import { useScreenBrightnessFull } from './useScreenBrightnessFull';

/** The state of the camera permission, and the camera view while it is shown. */
const mockPhone: { state: CameraState; camera?: ComponentProps<CodeCamera> } = { state: 'ready' };

jest.mock('@/platform/codeCamera', () => {
  const { useEffect } = jest.requireActual('react');
  return {
    getCameraState: async () => mockPhone.state,
    CodeCamera: (props: ComponentProps<CodeCamera>) => {
      useEffect(() => {
        mockPhone.camera = props;
        return () => (mockPhone.camera = undefined);
      });
      return null;
    },
  };
});

const calls = (name: string) =>
  recordedCalls.filter((call) => call.name.startsWith(name)).map((call) => call.name.split('.')[1]);

holdClock();
beforeEach(() => void (mockPhone.state = 'ready'));

async function openScanner(props: Partial<ComponentProps<typeof QrScanner>> = {}) {
  const onQr = jest.fn();
  const app = createTestApp();
  const open = () => act(async () => app.render(<QrScanner qrLegit onQr={onQr} {...props} />));
  const { unmount } = await open();
  return { ...app, open, unmount, codes: () => onQr.mock.calls.flat() };
}

test('each code is reported once a minute, if no other code is in view, and then the camera pauses', async () => {
  const { codes, open, unmount } = await openScanner();
  const see = (...seen: string[]) => act(async () => mockPhone.camera?.onCodes(seen));

  await see('a', 'b');
  expect(codes()).toEqual([]);
  await see('a');
  expect(codes()).toEqual(['a']);
  expect(mockPhone.camera).toBeUndefined();
  await advanceClock(10_000);
  await see('a');
  await see('b');
  expect(codes()).toEqual(['a', 'b']);
  await advanceClock(MINUTE);
  await see('b');
  expect(codes()).toEqual(['a', 'b']);
  await advanceClock(1);
  await see('b');
  expect(codes()).toEqual(['a', 'b', 'b']);

  // The next scanner remembers the code.
  unmount();
  await open();
  expect(mockPhone.camera).toBeDefined();
  await see('b');
  expect(codes()).toEqual(['a', 'b', 'b']);
});

test('the camera starts when the user allows it in the settings and returns', async () => {
  const go = (visibilityState: DocumentVisibilityState) =>
    act(async () => {
      Object.defineProperty(document, 'visibilityState', {
        value: visibilityState,
        writable: true,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    });
  mockPhone.state = 'notAllowed';
  const { getText } = await openScanner();
  expect(mockPhone.camera).toBeUndefined();
  expect(screen.getByText(getText('camera_permissions'))).toBeTruthy();

  await go('hidden');
  mockPhone.state = 'ready';
  await go('visible');
  expect(mockPhone.camera).toBeDefined();
  expect(screen.queryByText(getText('camera_permissions'))).toBeNull();
  await go('hidden');
  expect(mockPhone.camera).toBeUndefined();
  await go('visible');

  await act(async () => mockPhone.camera?.onMissing());
  expect(screen.getByText(getText('start_camera_error'))).toBeTruthy();
});

test.each([
  [true, []],
  [false, ['buzz']],
])('a scanner with qrLegit %s vibrates or not', async (qrLegit, expected) => {
  await openScanner({ qrLegit });
  expect(calls('haptics')).toEqual(expected);
});

test('development builds accept typed codes like scanned ones', async () => {
  const onTestQr = jest.fn();
  await openScanner({ onTestQr });
  const box = screen.getByLabelText('Test code');
  for (const code of ['typed', 'typed', 'other']) {
    fireEvent.change(box, { target: { value: code } });
    fireEvent.keyDown(box, { key: 'Enter' });
  }
  expect(onTestQr.mock.calls).toEqual([['typed'], ['other']]);
});

test('the screen has full brightness while a code is shown, and then the brightness from before', async () => {
  const Code = () => void useScreenBrightnessFull();
  const screens = {
    SCANNABLE_FULL_SCREEN_SCENE: Code,
    DIGITAL_PACKAGE_SCENE: Code,
    TERMS_SCENE: () => null,
  };
  for (const [key, drawn] of Object.entries(screens)) {
    Object.assign(mainRoutes[key as keyof typeof screens], { screen: drawn });
  }
  await openNavigation();
  const steps: string[] = [];
  const step = async (name: string, action: () => void) => {
    recordedCalls.splice(0);
    await act(async () => action());
    steps.push([name, ...calls('brightness'), ...calls('walletPasses')].join(' '));
  };
  const open = (key: string) => () => navigationRef.dispatch(CommonActions.navigate(key));
  await step('card', open('SCANNABLE_FULL_SCREEN_SCENE'));
  await step('package above it', open('DIGITAL_PACKAGE_SCENE'));
  await step('terms above both', open('TERMS_SCENE'));
  await step('back to the package', navigationService.goBack);
  await step('back to the card', navigationService.goBack);
  await step('closed', navigationService.goBack);
  expect(steps).toEqual([
    'card raise suppressPass',
    'package above it',
    'terms above both restore',
    'back to the package raise',
    'back to the card',
    'closed restore enablePass',
  ]);
});
