import { act, screen } from '@testing-library/react';

import { advanceClock, holdClock } from '@/app/testClock';
import { openAs } from '@/app/testNavigation';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { linkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import { appStateService } from '@/platform/appStateService';
import { reloadActions } from '@/server/cache/reloadActions';

holdClock();

async function openAsSigne() {
  const app = await openAs('signe');
  persistentStorage.lastTimeAppLoaded.set(Date.now());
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
  const { requests, open } = await openAsSigne();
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
});
