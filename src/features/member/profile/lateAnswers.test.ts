import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { forgetMember } from '@/core/member/forgetMember';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { resetDataSagas } from '@/server/cache/dataSaga';

import type { Mood } from '../../../../park-server/moods';

import { changeAccount } from './changeAccount';
import { updateProfileFromServer } from './updateProfileFromServer';

holdClock();

const LATE = { late: 8000, times: 1 };

/** Signe with six cards, and no answer on its way. */
async function openAccount() {
  const app = createTestApp();
  await app.logIn('signe');
  const cards = () => mitVeloraSelector.passes(app.store.getState())?.length;
  const addCard = async () => {
    const adding = app.run(() =>
      changeAccount(
        '/MitVelora/MitVeloraPassApp/AddPass',
        { VisualId: '400700009901', FirstName: 'Ida' },
        () => cards() === 7,
      ),
    );
    await advanceClock(1000);
    await adding;
  };
  const asked = app.requests('GetProfile');
  return { ...app, cards, addCard, requests: () => app.requests('GetProfile') - asked };
}

const loadInBackground = (app: Awaited<ReturnType<typeof openAccount>>) => {
  persistentStorage.lastUpdatedProfile.set(null);
  return app.run(resetDataSagas, ['profile']);
};

test.each([
  ['the cache', loadInBackground],
  ['a reload', ({ run }: Awaited<ReturnType<typeof openAccount>>) => run(updateProfileFromServer)],
])('a late answer to %s does not remove a card that was just added', async (_, load) => {
  const app = await openAccount();
  app.park.moods.add({ path: 'GetProfile', ...LATE });
  const loading = load(app);
  await advanceClock(100);
  await app.addCard();
  expect(app.cards()).toBe(7);
  await advanceClock(10_000);
  await loading;
  expect([app.cards(), app.requests()]).toEqual([7, 1]);
});

test('an answer from before a change is asked for again if the change did not bring the account', async () => {
  const app = await openAccount();
  app.park.moods.add({ path: 'GetProfile', ...LATE });
  const loading = loadInBackground(app);
  await advanceClock(100);
  app.park.moods.add({ path: 'AddPass', lose: true });
  app.park.moods.add({ path: 'GetProfile', drop: true, times: 1 });
  await app.addCard();
  expect(app.cards()).toBe(6);
  await advanceClock(10_000);
  await loading;
  expect([app.cards(), app.requests()]).toEqual([7, 3]);
});

test('of two changes, the answer that arrives last does not undo the other', async () => {
  const app = await openAccount();
  app.park.moods.add({ path: 'EditProfileDetails', ...LATE });
  const isNamed = () => mitVeloraSelector.primaryContact(app.store.getState())?.firstName === 'Ea';
  const naming = app.run(() =>
    changeAccount(
      '/MitVelora/AccountApp/EditProfileDetails',
      { Form: { FirstName: 'Ea' } },
      isNamed,
    ),
  );
  await advanceClock(100);
  await app.addCard();
  await advanceClock(10_000);
  await naming;
  expect([app.cards(), isNamed(), app.requests()]).toEqual([7, true, 1]);
});

test('a change that the server makes after a logout is shown after the next login', async () => {
  const app = await openAccount();
  app.park.moods.add({ path: 'EditProfileDetails', delay: 8000 });
  const name = () => mitVeloraSelector.primaryContact(app.store.getState())?.firstName;
  const path = '/MitVelora/AccountApp/EditProfileDetails';
  const naming = app.run(() => changeAccount(path, { Form: { FirstName: 'Ea' } }, () => false));
  await app.run(() => forgetMember('loggedOut'));
  await app.logIn('signe');
  await advanceClock(10_000);
  await naming;
  expect(name()).toBe('Signe');
  await app.run(resetDataSagas, ['profile']);
  expect(name()).toBe('Ea');
});

test.each<[string, Partial<Mood>]>([
  ['has no answer', { drop: true }],
  ['has an answer without the account', { data: {} }],
])('a reload that %s changes nothing, and the account is loaded again', async (_, mood) => {
  const app = await openAccount();
  app.park.moods.add({ path: 'GetProfile', ...LATE });
  const loading = loadInBackground(app);
  await advanceClock(100);
  app.park.moods.add({ path: 'GetProfile', ...mood, times: 1 });
  await app.run(updateProfileFromServer);
  expect([app.cards(), app.requests()]).toEqual([6, 2]);
  await advanceClock(10_000);
  await loading;
  expect([app.cards(), app.requests()]).toEqual([6, 3]);
});

test('a change that did not arrive is not made for the next member', async () => {
  const app = await openAccount();
  app.park.moods.add({ path: 'AddPass', drop: true });
  const add = () =>
    changeAccount('/MitVelora/MitVeloraPassApp/AddPass', {}, () => false, { retry: 2 });
  const adding = app.run(add);
  await advanceClock(1000);
  await app.run(() => forgetMember('loggedOut'));
  await app.logIn('viggo');
  await advanceClock(10_000);
  await adding;
  expect(app.park.log.filter(({ path }) => path.endsWith('AddPass'))).toHaveLength(1);
});

test('an answer in the old language is not used', async () => {
  const app = await openAccount();
  app.park.moods.add({ path: 'GetProfile', ...LATE });
  const loading = loadInBackground(app);
  await advanceClock(100);
  persistentStorage.language.set('en', true);
  await advanceClock(10_000);
  await loading;
  const titles = persistentStorage.profile.get()?.tickets.map(({ title }) => title);
  expect([app.requests(), titles?.[0]]).toEqual([2, 'Day ticket, child']);
});
