import { act, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationRef, navigationService } from '@/navigation/navigationService';

import type { Mood } from '../../../../park-server/moods';

import { removePassRequest, simplifiedAddPassRequest, startAddPassRequest } from './addPassActions';

holdClock();

/** The account tab of a member with six cards. */
async function openAsSigne(moods: Mood[] = []) {
  const app = await openAs('signe', { moods });
  await act(async () => navigationService.navigate('MIT_VELORA_SCENE'));
  const cards = () => mitVeloraSelector.passes(app.store.getState())?.length;
  const send = async (action: Parameters<typeof app.send>[0]) => {
    await app.send(action);
    await advanceClock();
  };
  return { ...app, send, cards };
}

const generic = danishTexts.ErrorTextGeneric;
const FORM = 'ADD_PASS_VISUAL_ID_SCENE';

test.each<[string, Mood | undefined, string | undefined, string]>([
  ['is accepted', undefined, undefined, 'MIT_VELORA_SCENE'],
  ['is refused with a reason', { path: 'AddPass', refuse: 'Spærret' }, 'Spærret', FORM],
  ['is refused with a code', { path: 'AddPass', refuse: 'Fejl', code: 5 }, generic, FORM],
  ['is refused without an alert', { path: 'AddPass', code: 1402 }, undefined, FORM],
  [
    'belongs to the business club',
    { path: 'AddPass', code: 413 },
    undefined,
    'QOR_CARD_POP_UP_SCENE',
  ],
  ['cannot be sent', { path: 'AddPass', drop: true }, danishTexts.ChangeNotMade, FORM],
  [
    'is accepted although the answer is lost',
    { path: 'AddPass', lose: true },
    undefined,
    'MIT_VELORA_SCENE',
  ],
])('a card that %s', async (_, mood, text, screen) => {
  const app = await openAsSigne(mood && [mood]);
  await app.send(startAddPassRequest(false));
  await app.send(simplifiedAddPassRequest({ VisualId: '400700009901' }));
  expect([app.alert(), getScreen().name]).toEqual([text, screen]);
  expect(app.cards()).toBe(screen === 'MIT_VELORA_SCENE' ? 7 : 6);
});

test('removing a card shows the success screen and how to undo it; a refused removal changes nothing', async () => {
  const app = await openAsSigne([{ path: 'RemovePass', refuse: 'Prøv senere', times: 1 }]);
  const visualId = '400700004344';
  await act(async () => navigationService.navigate('VELORA_CARD_DETAILS_SCENE', { index: 2 }));
  await act(async () => navigationService.navigate('CARD_REMOVAL_CONFIRM_SCENE', { visualId }));
  await advanceClock();

  screen.getByText(`Vil du have det tilbage, skal du bruge kortets nummer: ${visualId}`);
  await app.send(removePassRequest(visualId));
  expect([app.alert(), getScreen().name, app.cards()]).toEqual([
    'Prøv senere',
    'CARD_REMOVAL_CONFIRM_SCENE',
    6,
  ]);

  await app.send(removePassRequest(visualId));
  expect([getScreen().name, app.cards()]).toEqual(['CARD_REMOVAL_COMPLETED_SCENE', 5]);
  await act(async () => navigationRef.goBack());
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
  await app.send(simplifiedAddPassRequest({ VisualId: visualId }));
  expect(app.cards()).toBe(6);
});
