import { createTestApp } from '@/app/testApp';
import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { persistentStorage } from '@/core/storage/persistentStorage';

import { useCheckForPassUpgrade } from './useCheckForPassUpgrade';

const Account = () => {
  useCheckForPassUpgrade();
  return null;
};

holdClock({ now: Date.parse('2027-06-12T12:00+02:00') });
// The navigator of the test is not ready when the account asks for the pop-up.
hideLogs('error');

test.each([
  ['a member who has never seen it', 'vera', undefined, 1],
  ['a member who saw it in June of last year', 'vera', '2026-06-20', 1],
  ['a member who saw it this month', 'vera', '2027-06-01', 0],
  ['a member without an offer', 'anna', undefined, 0],
])('the upgrade is shown to %s', async (_, name, last, times) => {
  const app = createTestApp();
  if (last) persistentStorage.showUpgradePassPopUpDate.set(Date.parse(last));
  await app.logIn(name);
  const first = app.render(<Account />);
  await advanceClock();
  first.unmount();
  app.render(<Account />);
  await advanceClock();
  const popUps = app.actions.filter(
    (action) => 'config' in action && (action.config as { key: string }).key.includes('POPUP'),
  );
  expect(popUps).toHaveLength(times);
});
