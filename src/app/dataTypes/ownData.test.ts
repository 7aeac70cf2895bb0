import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import { resetDataSagas } from '@/server/cache/dataSaga';

hideLogs('log');

test('a new campaign is announced again, and a reply without slots changes nothing', async () => {
  const app = createTestApp();
  storage.loginToken.set('token');
  storage.profile.set({ hasZul: true } as never);
  const receive = async (data: object) => {
    app.park.moods.add({ path: 'GetLoyaltyData', data });
    storage.lastUpdatedZulBenefits.delete();
    storage.campaignOverlayShown.set(true);
    await app.run(resetDataSagas, ['loyalty']);
    return storage.campaignOverlayShown.get();
  };
  expect(await receive({ Slots: 3, AllCampaignBenefits: [{ Id: '1' }] })).toBe(false);
  expect(await receive({ Slots: 4, AllCampaignBenefits: [{ Id: '1' }] })).toBe(true);
  expect(await receive({})).toBe(true);
  expect(storage.zulData.get()).toMatchObject({ zulProfile: { slots: 4, remainingSlots: 0 } });
});

test('each push token is sent to the server once, and again if the server refused it', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Device.ashx', refuse: '', times: 1 }] } });
  storage.pushNotificationPermissionGiven.set(true);
  storage.pushNotificationToken.set('token');
  for (const calls of [1, 2, 2]) {
    await app.run(resetDataSagas, ['device']);
    expect(app.requests('Device.ashx')).toBe(calls);
  }
});

test('a push token that is new since the last request is still sent', async () => {
  const app = createTestApp();
  storage.pushNotificationPermissionGiven.set(true);
  storage.pushNotificationToken.set('old');
  const sent = app.run(resetDataSagas, ['device']);
  storage.pushNotificationToken.set('new');
  await sent;
  await app.run(resetDataSagas, ['device']);
  expect(app.park.phones.pushTokens).toEqual(['old', 'new']);
});

test('the card server is asked for tokens until it has answered once', async () => {
  const app = createTestApp({ park: { moods: [{ path: 'Pass.ashx', drop: true, times: 1 }] } });
  const fetched = jest.spyOn(globalThis, 'fetch');
  for (let run = 0; run < 3; run += 1) {
    storage.lastUpdatedRegisteredPass.delete();
    await app.run(resetDataSagas, ['registeredPasses']);
  }
  const bodies = fetched.mock.calls.map(([, init]) => JSON.parse(String(init?.body)) as object);
  expect(bodies.map((body) => 'refetchTokens' in body)).toEqual([true, true, false]);
});
