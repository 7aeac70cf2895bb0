import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { setIsLoggedIn, setLoginToken } from '@/features/account/mitVeloraSlice';

import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { TourpassUpgradeScanScene } from './TourpassUpgradeScanScene';

// Without a camera the code can be typed.
jest.mock('@/platform/codeCamera', () => ({
  getCameraState: async () => 'missing',
  CodeCamera: () => null,
}));

const UPGRADABLE = '300700003113000018';
const COMPLETE = '300700003113000026';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  const mediaDevices = { getUserMedia: async () => ({ getTracks: () => [] }) };
  Object.assign(navigator, { mediaDevices });
});
afterEach(() => jest.useRealTimers());

test('a pass without upgrades, or without an answer, leaves the scanner ready for the next', async () => {
  const { store, park, render, opened } = createTestApp({ labels: danishLabels });
  const member = park.accounts.find('signe@velora.test')!;
  store.dispatch(setLoginToken(park.accounts.logIn(member).LoginToken ?? null));
  store.dispatch(setIsLoggedIn(true));
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  render(<TourpassUpgradeScanScene />);
  await wait(100);
  const type = async (code: string) => {
    const box = screen.getByLabelText('Test code');
    fireEvent.change(box, { target: { value: code } });
    fireEvent.keyDown(box, { key: 'Enter' });
    await wait(5000);
  };
  const asked = () =>
    park.log.filter(({ path }) => path.endsWith('GetApplicableEntitlementOptions')).length;

  await type(UPGRADABLE.slice(1));
  expect(asked()).toBe(0);
  await type(COMPLETE);
  park.moods.add({ path: 'GetApplicableEntitlementOptions', drop: true, times: 1 });
  await type('300700003113000034');
  expect([asked(), opened]).toEqual([2, []]);
  await type(UPGRADABLE);
  expect(opened).toMatchObject([
    { name: 'TOURPASS_UPGRADE_SCENE', params: { visualId: UPGRADABLE } },
  ]);
});
