import { fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { danishTexts } from '@/core/language/danishTexts';

import { contentId } from '../../../../park-server/content/contentId';
import { danishLabels } from '../../../../park-server/texts/danishLabels';

import { addEntitlementToBasketRequest } from './tourpassUpgradeActions';
import { TourpassUpgradeScanScene } from './TourpassUpgradeScanScene';

// Without a camera the code can be typed.
jest.mock('@/platform/codeCamera', () => ({
  getCameraState: async () => 'missing',
  CodeCamera: () => null,
}));

const UPGRADABLE = '300700003113000018';
const COMPLETE = '300700003113000026';

holdClock();
beforeEach(() => {
  const mediaDevices = { getUserMedia: async () => ({ getTracks: () => [] }) };
  Object.assign(navigator, { mediaDevices });
});

test('a pass without upgrades, or without an answer, leaves the scanner ready for the next', async () => {
  const { park, logIn, render, opened, requests, store } = createTestApp({ labels: danishLabels });
  await logIn('signe');
  render(<TourpassUpgradeScanScene />);
  await advanceClock(100);
  const type = async (code: string, wait?: number) => {
    const box = screen.getByLabelText('Test code');
    fireEvent.change(box, { target: { value: code } });
    fireEvent.keyDown(box, { key: 'Enter' });
    await advanceClock(wait);
  };
  const asked = () => requests('GetApplicableEntitlementOptions');

  await type(UPGRADABLE.slice(1), 1000);
  expect(asked()).toBe(0);
  expect(screen.queryByText(danishTexts.NoWristbandCode)).not.toBeNull();
  await advanceClock();
  await type(COMPLETE);
  expect(screen.queryByText(danishTexts.TourPassNoUpgrades)).not.toBeNull();
  park.moods.add({ path: 'GetApplicableEntitlementOptions', drop: true, times: 1 });
  await type('300700003113000034');
  expect([asked(), opened]).toEqual([2, []]);
  // The request failed, so the same pass may be scanned again at once.
  await type('300700003113000034');
  expect(asked()).toBe(3);
  await type(UPGRADABLE);
  expect(opened).toMatchObject([
    { name: 'TOURPASS_UPGRADE_SCENE', params: { visualId: UPGRADABLE } },
  ]);
  park.moods.add({ path: 'AddEntitlementToBasket', drop: true });
  store.dispatch(addEntitlementToBasketRequest(UPGRADABLE, contentId('tour-pass-plus-shortcut')));
  await advanceClock();
  await type(UPGRADABLE);
  expect(opened).toHaveLength(2);
  // The same if the member had to log in again.
  park.moods.add({ path: 'GetApplicableEntitlementOptions', status: 403, times: 2 });
  await type(COMPLETE);
  await logIn('signe');
  await advanceClock(100);
  const before = asked();
  await type(COMPLETE);
  expect(asked()).toBe(before + 1);
});
