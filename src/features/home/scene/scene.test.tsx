import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { advanceClock, hideLogs, holdClock } from '@/app/testClock';
import { getScreen, openNavigation } from '@/app/testNavigation';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { DAY, HOUR } from '@/core/time/durations';
import type { FrontpageDiamond } from '@/features/home/frontPage/assembleFrontPage';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { resetFlow } from '@/features/member/mitVeloraSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';

import { Diamond } from './Diamond';
import { usePushNudge } from './usePushNudge';

holdClock();
hideLogs('error');

const diamond: FrontpageDiamond = {
  id: '{A}',
  type: 'Generic',
  title: 'Spis',
  icon: '/media/icons/cutlery.png',
  link: 'app:202',
  showNewLabel: false,
  newLabelText: '',
};

test.each<[string, Partial<FrontpageDiamond>, object | undefined]>([
  ['a page', {}, { type: 'LINK_REQUEST', pageType: 202, arg: '' }],
  ['App:', { link: ' http://App:202' }, { type: 'LINK_REQUEST', pageType: 202, arg: '' }],
  ['a record', { link: 'app:3|{R}' }, { type: 'LINK_REQUEST', pageType: 3, arg: '{R}' }],
  [
    'a record with an escaped id',
    { link: 'app:3|%7BR%7D' },
    { type: 'LINK_REQUEST', pageType: 3, arg: '{R}' },
  ],
  ['a record without an id', { link: 'app:3' }, undefined],
  ['nothing', { link: undefined }, undefined],
  ['a page that is not allowed', { link: 'app:602' }, { type: 'RELOAD_DATA' }],
  ['the web', { link: 'https://velora.example' }, { type: 'RELOAD_DATA' }],
  ['a page, but has no icon', { icon: '' }, { type: 'RELOAD_DATA' }],
])('a tap on a tile that links to %s', async (_, changes, request) => {
  const app = createTestApp();
  const { container } = app.render(<Diamond diamond={{ ...diamond, ...changes }} />);
  const before = app.actions.length;
  await act(async () => void fireEvent.click(container.querySelector('[role="button"]')!));
  if (request) expect(app.actions[before]).toMatchObject(request);
  else expect(app.actions).toHaveLength(before);
});

function Nudged() {
  usePushNudge();
  return null;
}

test.each([
  ['who never chose "later"', null, MitVeloraFlowContexts.NONE, undefined],
  ['who chose "later" a week ago', 7, MitVeloraFlowContexts.NONE, undefined],
  ['who chose "later" a month ago', 30, MitVeloraFlowContexts.NONE, 5000],
  ['who comes from the intro', null, MitVeloraFlowContexts.INTRO, 2000],
])('a visitor %s is asked about push messages', async (_, days, context, delay) => {
  const app = createTestApp();
  if (days) persistentStorage.lastCheckPushGeneral.set(Date.now() - days * DAY);
  app.store.dispatch(resetFlow({ asLogin: true, context }));
  await act(async () => void app.render(<Nudged />));

  await advanceClock((delay ?? 10_000) - 1);
  expect(app.opened).toEqual([]);
  await advanceClock(1);
  expect(app.opened.map(({ name }) => name)).toEqual(delay ? ['NOTIFICATION_POP_UP_SCENE'] : []);
});

test.each<[string, (app: Awaited<ReturnType<typeof openNavigation>>) => unknown]>([
  [
    'a month after "later"',
    () => persistentStorage.lastCheckPushGeneral.set(Date.now() - 30 * DAY),
  ],
  [
    'after the login in the intro',
    ({ send }) => send(resetFlow({ asLogin: true, context: MitVeloraFlowContexts.INTRO })),
  ],
  [
    'after an intro without a login',
    async ({ send, getText }) => {
      await send(appLinkRequest(mitVeloraScenes.getIntroAskMitVeloraScene('INTRO')));
      await act(async () => void fireEvent.click(screen.getByText(getText('AskForMitVeloraSkip'))));
    },
  ],
])('%s, the question about push messages waits for the front page', async (_, prepare) => {
  const app = await openNavigation();
  await prepare(app);
  await advanceClock(1000);
  await act(async () => navigationService.navigate('SETTINGS_SCENE'));
  await advanceClock(10_000);
  expect(getScreen().name).toBe('SETTINGS_SCENE');
  await act(async () => navigationService.navigate('HOME_SCENE'));
  await advanceClock(5000);
  expect(getScreen().name).toBe('NOTIFICATION_POP_UP_SCENE');
});

test('who comes back to the app can first open a ticket, also if the question was nearly due', async () => {
  const app = createTestApp();
  persistentStorage.lastCheckPushGeneral.set(Date.now() - 30 * DAY);
  await act(async () => void app.render(<Nudged />));
  await advanceClock(4000);
  // In the background, the phone stops the timers.
  jest.setSystemTime(Date.now() + HOUR);
  persistentStorage.lastTimeAppForeground.set(Date.now());
  await advanceClock(4000);
  expect(app.opened).toEqual([]);
  await advanceClock(2000);
  expect(app.opened).toHaveLength(1);
});
