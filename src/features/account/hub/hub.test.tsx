import { act, fireEvent, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { getScreen, logInAs, openAs } from '@/app/testNavigation';
import { danishTexts } from '@/core/language/danishTexts';
import { mainSelector } from '@/core/start/mainSlice';
import { startLoginRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { mitVeloraSelector, setProfile } from '@/features/member/mitVeloraSlice';
import { ridePhotosSelector } from '@/features/ridephotos/ridePhotosSlice';
import { appLinkRequest, linkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { revurozavaScenes } from '@/navigation/scenes/revurozavaScenes';
import { scenes } from '@/navigation/scenes/scenes';
import { appStateService } from '@/platform/appStateService';
import { reloadActions } from '@/server/cache/reloadActions';

holdClock();

async function openAsSigne() {
  const app = await openAs('signe');
  const open = async (scene: 'HOME_SCENE' | 'MIT_VELORA_SCENE') => {
    await act(async () => navigationService.navigate(scene));
    await advanceClock();
  };
  return { ...app, open };
}

const chosen = (role: 'tab' | 'radio', name: string) =>
  screen.getByRole(role, { name }).getAttribute(role === 'tab' ? 'aria-selected' : 'aria-checked');

test('a link opens its section once; later the hub keeps the last selected category', async () => {
  const { send, open } = await openAsSigne();
  await send(linkRequest(505, ''));
  await advanceClock();
  expect(chosen('radio', 'NYE KORT')).toBe('true');

  await act(async () => screen.getByRole('tab', { name: 'Billetter' }).click());
  await open('HOME_SCENE');
  await open('MIT_VELORA_SCENE');
  expect(chosen('tab', 'Billetter')).toBe('true');
});

test('a link opens its section also after the login that it needs', async () => {
  const { send } = await openAs();
  await send(linkRequest(505, ''));
  await advanceClock();
  await send(startLoginRequest(MitVeloraFlowContexts.NORMAL));
  await advanceClock();
  expect(getScreen().name).toBe('LOGIN_METHOD_SCENE');
  await send(logInAs('signe'));
  await advanceClock();
  expect(screen.getByLabelText('NYE KORT').getAttribute('aria-checked')).toBe('true');
});

test('who has tickets and no valid card sees the tickets first, also when a card arrives', async () => {
  const { store, send, open } = await openAsSigne();
  const profile = mitVeloraSelector.profile(store.getState())!;
  const expired = profile.passes?.filter(({ isExpired }) => isExpired);
  expect(expired).toHaveLength(1);
  await send(setProfile({ ...profile, passes: expired }));
  await open('MIT_VELORA_SCENE');
  expect(chosen('tab', 'Billetter')).toBe('true');
  await send(setProfile(profile));
  expect(chosen('tab', 'Billetter')).toBe('true');
});

test('a link to new cards waits until the account has arrived', async () => {
  const { store, send } = await openAsSigne();
  const profile = mitVeloraSelector.profile(store.getState())!;
  await send(setProfile({ ...profile, passes: [] }));
  await send(linkRequest(505, ''));
  await advanceClock();
  await send(setProfile(profile));
  await advanceClock();
  expect(chosen('radio', 'NYE KORT')).toBe('true');
});

test('a ticket that is used while its page is open stays in front', async () => {
  const { store, send } = await openAsSigne();
  await send(linkRequest(508, ''));
  await advanceClock();
  const index = () => store.getState().profileScene.ticketCarouselIndex;
  await act(async () => screen.getAllByRole('button', { name: /^Dagsbillet/ })[0]!.click());
  await advanceClock();
  expect(index()).toBe(0);
  const profile = mitVeloraSelector.profile(store.getState())!;
  const [first, ...others] = mitVeloraSelector.tickets(store.getState())!;
  const used = { ...first!, ticketStatus: 'FullyOrPartiallyUsed', initialUseDate: Date.now() };
  await send(setProfile({ ...profile, tickets: [used, ...others] }));
  await act(async () => navigationService.goBack());
  await advanceClock();
  const stack = mitVeloraSelector
    .tickets(store.getState())!
    .filter(({ displayGroup }) => displayGroup === used.displayGroup);
  expect(stack[index()]).toMatchObject({ visualId: used.visualId });
  expect(index()).toBeGreaterThan(0);
});

test.each([
  ['the third ticket is open', 'the third', 'page', 2],
  ['the stack is in front', 'the first', 'MIT_VELORA_SCENE', 0],
  ['another tab is in front', 'the first', 'HOME_SCENE', 0],
] as const)('if a ticket is used while %s, the stack shows %s', async (_, __, place, expected) => {
  const { store, send, open, park } = await openAsSigne();
  // Keeps the tickets of this test.
  park.moods.add({ path: 'GetProfile', drop: true });
  const profile = mitVeloraSelector.profile(store.getState())!;
  const [ticket] = profile.tickets.filter(({ displayGroup }) => displayGroup === 'EntranceTicket');
  const show = (used: number[]) => {
    const tickets = [1, 2, 3, 4, 5].map((number) => ({
      ...ticket!,
      visualId: `310${number}`,
      ...(used.includes(number) && {
        ticketStatus: 'FullyOrPartiallyUsed',
        initialUseDate: Date.now(),
      }),
    }));
    return send(setProfile({ ...profile, tickets }));
  };
  await show([]);
  await send(linkRequest(508, ''));
  await advanceClock();
  await act(async () => screen.getAllByLabelText(/^Dagsbillet/)[2]!.click());
  await advanceClock();
  if (place !== 'page') {
    await act(async () => navigationService.goBack());
    await advanceClock();
    expect(screen.queryByText('3 af 5')).not.toBeNull();
    await open(place);
  }
  await show([4]);
  await advanceClock();
  expect(store.getState().profileScene.ticketCarouselIndex).toBe(expected);
});

test('the hub opens with the bought ticket’s category, also when the ticket covers it at once', async () => {
  const { store } = await openAsSigne();
  const rides = mitVeloraSelector
    .tickets(store.getState())!
    .filter(({ displayGroup }) => displayGroup === 'SingleRideTicket');
  await act(async () => {
    store.dispatch(appLinkRequest(scenes.getMitVeloraScene('singleRideTickets')));
    store.dispatch(appLinkRequest(scenes.getScannableFullScreenScene(rides, 0, 'singleride')));
  });
  await advanceClock();
  await act(async () => navigationService.goBack());
  await advanceClock();
  expect(chosen('tab', 'Billetter')).toBe('true');
});

test('back from the pocket, nothing covers the cards while the server is silent', async () => {
  const { store, send, park, alerts, open, advance } = await openAsSigne();
  await open('MIT_VELORA_SCENE');
  park.moods.add({ path: '*', drop: true, times: 1 });
  await send(reloadActions.reloadRides(false));
  await advance();
  park.moods.add({ path: '*', delay: 600_000 });

  appStateService.handleAppStateChange('background');
  await advance(16 * 60_000);
  await act(async () => appStateService.handleAppStateChange('active'));
  for (const scene of ['HOME_SCENE', 'MIT_VELORA_SCENE'] as const) {
    await open(scene);
    expect([store.getState().spinners, mainSelector.showLoading(store.getState())]).toEqual([
      [],
      false,
    ]);
  }
  await advance(60_000);
  expect(alerts()).toEqual([]);
});

test('returning to the hub after 15 minutes reloads the cards once', async () => {
  const { park, requests, open } = await openAsSigne();
  const profiles = () => requests('GetProfile');
  await open('MIT_VELORA_SCENE');
  const before = profiles();
  for (const [minutes, calls] of [
    [10, 0],
    [6, 1],
    [5, 1],
  ] as const) {
    await open('HOME_SCENE');
    await advanceClock(minutes * 60_000);
    await open('MIT_VELORA_SCENE');
    expect(profiles() - before).toBe(calls);
  }
  // The phone's clock was an hour fast, and has been set right.
  await open('HOME_SCENE');
  jest.setSystemTime(Date.now() - 60 * 60_000);
  await open('MIT_VELORA_SCENE');
  expect(profiles() - before).toBe(2);

  // Without a connection, the phone would otherwise vibrate at each visit.
  await advanceClock(16 * 60_000);
  park.moods.add({ path: '*', drop: true });
  for (let visit = 0; visit < 3; visit += 1) {
    await open('HOME_SCENE');
    await advanceClock(60_000);
    await open('MIT_VELORA_SCENE');
  }
  expect(profiles() - before).toBe(3);
});

test('ride photos that did not load appear when the member pulls the tab down', async () => {
  const { park, send, store } = await openAsSigne();
  park.moods.add({ path: 'GetRidePhotoData', drop: true, times: 1 });
  await send(linkRequest(503, ''));
  await advanceClock(3000);
  const photos = () => ridePhotosSelector.ridePhotos(store.getState());
  expect(photos()).toEqual([]);
  const move = (type: string, clientY: number, target: Element | Window = window) =>
    fireEvent(target, new MouseEvent(type, { clientY, bubbles: true }));
  move('pointerdown', 0, screen.getAllByRole('tab')[0]);
  move('pointermove', 300);
  move('pointerup', 300);
  await advanceClock(3000);
  expect(photos()).not.toEqual([]);
});

test('a ticket that the gate has scanned is used when the app returns from the pocket', async () => {
  const { park, open, advance, store } = await openAsSigne();
  await open('MIT_VELORA_SCENE');
  appStateService.handleAppStateChange('background');
  const [ticket] = park.accounts.find('signe@velora.test')!.profile.PrimaryContact!.Tickets!;
  ticket!.TicketStatus = 'FullyOrPartiallyUsed';
  await advance(16 * 60_000);
  await act(async () => appStateService.handleAppStateChange('active'));
  await advance();
  const shown = mitVeloraSelector.tickets(store.getState());
  const { ticketStatus } = shown!.find(({ visualId }) => visualId === ticket!.VisualId)!;
  expect(ticketStatus).toBe('FullyOrPartiallyUsed');
});

test('an open page stays with its card when the account changes, and closes without it', async () => {
  const { store, send, open } = await openAsSigne();
  await open('MIT_VELORA_SCENE');
  await send(appLinkRequest(revurozavaScenes.getVeloraCardDetailsScene(1)));
  await advanceClock();
  const drop = async (number: string) => {
    const profile = mitVeloraSelector.profile(store.getState())!;
    const passes = profile.passes.filter(({ visualId }) => !visualId.endsWith(number));
    await send(setProfile({ ...profile, passes }));
    await advanceClock();
  };
  const inFront = () => screen.getByRole('img', { name: /^4007/ }).getAttribute('alt');
  expect(inFront()).toBe('400700005236');
  await drop('6128');
  expect(inFront()).toBe('400700005236');
  await drop('5236');
  expect(getScreen().name).toBe('MIT_VELORA_SCENE');
});

test('a member whose profile lacks details still gets to the cards, and is asked afterwards', async () => {
  const { store, send, open, press } = await openAsSigne();
  const profile = mitVeloraSelector.profile(store.getState())!;
  await send(setProfile({ ...profile, hasRequiredData: false }));
  await open('MIT_VELORA_SCENE');
  expect(chosen('tab', 'Årskort')).toBe('true');
  await advanceClock();
  await press('Udfyld oplysninger');
  await advanceClock();
  expect(getScreen().name).toBe('EDIT_PROFILE_SCENE');
});

test('a lost answer about ride photos is explained once the member has closed a ticket', async () => {
  const { park, send, open, alert } = await openAsSigne();
  await open('MIT_VELORA_SCENE');
  park.moods.add({ path: 'GetRidePhotoData', delay: 60_000 });
  await send({ type: 'ON_FOREGROUND_UPDATE_RIDE_PHOTOS_REQUEST', isAwaited: true } as never);
  await advanceClock(3000);
  await act(async () => navigationService.navigate('VELORA_CARD_DETAILS_SCENE', { index: 0 }));
  await advanceClock(60_000);
  expect(alert()).toBeUndefined();
  await act(async () => navigationService.goBack());
  await advanceClock();
  expect(alert()).toBe(danishTexts.GeneralTimeoutDescription);
});
