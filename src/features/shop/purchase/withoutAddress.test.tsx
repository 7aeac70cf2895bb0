import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { startLoginWithMethodRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { facebookLogin } from '@/platform/facebookLogin';

import { buy, openShop, purchases } from './testPurchases';

jest.mock('@/platform/facebookLogin');

holdClock({ doNotFake: ['requestAnimationFrame'] });
hideLogs('error');

test.each([
  ['tickets', 'tickets', 1],
  ['tickets for a ride', 'tickets', 2],
  ['a season card', 'passes', 1],
] as const)('a member without an address buys %s and gets them', async (name, list, count) => {
  jest.mocked(facebookLogin).mockResolvedValue({ token: 'withoutEmail' });
  const app = await openShop();
  await app.send(startLoginWithMethodRequest('facebook'));
  await advanceClock(3000);
  await purchases[name].choose(app);
  const { sheetSays, charges } = await buy(app, '', 'new card');
  await advanceClock(30_000);
  expect(charges).toEqual([sheetSays]);
  expect(mitVeloraSelector.profile(app.store.getState())?.[list]).toHaveLength(count);
});
