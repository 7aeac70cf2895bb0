import { act } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { logIn } from '@/features/account/login/logIn';

import { useCheckForPassUpgrade } from './useCheckForPassUpgrade';

const Account = () => {
  useCheckForPassUpgrade();
  return null;
};

const now = new Date('2027-06-12T12:00+02:00');

beforeEach(() => {
  jest.useFakeTimers({ now });
  // Opening a screen logs an error, since this test has no navigator.
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['a member who has never seen it', 'vera', undefined, 1],
  ['a member who saw it in June of last year', 'vera', '2026-06-20', 1],
  ['a member who saw it this month', 'vera', '2027-06-01', 0],
  ['a member without an offer', 'anna', undefined, 0],
])('the upgrade is shown to %s', async (_, name, last, times) => {
  const app = createTestApp();
  if (last) persistentStorage.showUpgradePassPopUpDate.set(Date.parse(last));
  const member = app.park.accounts.find(`${name}@velora.test`)!;
  void app.run(logIn, app.park.accounts.logIn(member));
  await act(() => jest.advanceTimersByTimeAsync(500));
  const first = app.render(<Account />);
  await act(() => jest.advanceTimersByTimeAsync(500));
  first.unmount();
  app.render(<Account />);
  await act(() => jest.advanceTimersByTimeAsync(500));
  const popUps = app.actions.filter(
    (action) => 'config' in action && (action.config as { key: string }).key.includes('POPUP'),
  );
  expect(popUps).toHaveLength(times);
});
