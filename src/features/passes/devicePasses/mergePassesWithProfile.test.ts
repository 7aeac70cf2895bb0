import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { passSelector, setRegisteredPasses } from '@/features/passes/records/passSlice';
import { resetDataSagas } from '@/server/cache/dataSaga';

import { mergePassesWithProfile } from './mergePassesWithProfile';

const card = (visualId: string, token?: string) => ({
  isMitVelora: false,
  visualId,
  token,
  kind: 'VC',
  isCardRead: true,
  isDeleted: false,
});

const cards = [card('1', 'card-1'), card('2'), card('3', 'card-3')];

hideLogs('log');

async function openWithCards() {
  const app = createTestApp({ park: { moods: [{ path: 'MergePasses', drop: true, times: 2 }] } });
  await app.logIn('anna');
  persistentStorage.registeredPasses.set(cards);
  app.store.dispatch(setRegisteredPasses(cards));
  return app;
}

const onPhone = ({ store }: ReturnType<typeof createTestApp>) =>
  passSelector.registeredPasses(store.getState()).map(({ visualId }) => visualId);

/** Runs the merge while the first two requests fail, and presses these buttons in the alerts. */
async function merge(...presses: ('Prøv igen' | 'Fortsæt uden')[]) {
  const app = await openWithCards();
  const merged = app.run(mergePassesWithProfile);
  for (const name of presses) {
    while (!app.alert()) await new Promise((resolve) => setTimeout(resolve, 5));
    await app.press(name);
  }
  await merged;
  const inAccount = app.park.accounts.find('anna@velora.test')?.profile.AddedPasses;
  return {
    calls: app.requests('MergePasses'),
    onPhone: onPhone(app),
    inAccount: inAccount?.map(({ VisualId }) => VisualId),
  };
}

test('cards of the phone move into the account, except one without a token', async () => {
  expect(await merge('Prøv igen', 'Prøv igen')).toEqual({
    calls: 3,
    onPhone: ['2'],
    inAccount: ['1', '3'],
  });
});

test('cards stay on the phone if the user continues without them', async () => {
  expect(await merge('Fortsæt uden')).toEqual({
    calls: 1,
    onPhone: ['1', '2', '3'],
    inAccount: [],
  });
});

test('a list of the phone’s cards from before the move does not bring them back', async () => {
  const app = await openWithCards();
  app.park.moods.clear();
  app.park.moods.add({ path: 'Pass.ashx', late: 300, times: 1 });
  app.park.phones.cards = [
    { VisualId: '1', PassKind: 'VC', phone: persistentStorage.deviceId.get() ?? '' },
  ];
  persistentStorage.lastUpdatedRegisteredPass.delete();
  const listed = app.run(resetDataSagas, ['registeredPasses']);
  await new Promise((resolve) => setTimeout(resolve, 20));
  app.park.phones.cards = [];
  await app.run(mergePassesWithProfile);
  await listed;
  expect(onPhone(app)).toEqual(['2']);
});
