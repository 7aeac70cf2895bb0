import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { passSelector, setRegisteredPasses } from '@/features/passes/records/passSlice';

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

/** Runs the merge while the first two requests fail, and presses these buttons in the alerts. */
async function merge(...presses: ('Prøv igen' | 'Fortsæt uden')[]) {
  const app = createTestApp({ park: { moods: [{ path: 'MergePasses', drop: true, times: 2 }] } });
  await app.logIn('anna');
  persistentStorage.registeredPasses.set(cards);
  app.store.dispatch(setRegisteredPasses(cards));

  const merged = app.run(mergePassesWithProfile);
  for (const name of presses) {
    while (!app.alert()) await new Promise((resolve) => setTimeout(resolve, 5));
    await app.press(name);
  }
  await merged;
  const inAccount = app.park.accounts.find('anna@velora.test')?.profile.AddedPasses;
  return {
    calls: app.requests('MergePasses'),
    onPhone: passSelector.registeredPasses(app.store.getState()).map(({ visualId }) => visualId),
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
