import { holdClock } from '@/app/testClock';

import { appStateService } from './appStateService';

holdClock();

test('listeners are called after a stay in the background, and some only after a long one', () => {
  const heard: string[] = [];
  const listen = (name: string) => () => void heard.push(name);
  appStateService.addToForegroundListener('a', listen('back'));
  appStateService.addToForegroundListener('a', listen('back again'));
  appStateService.addToForegroundListener('b', listen('back after five'), 5);
  appStateService.addToBackgroundListener('a', listen('away'));

  const go = (...states: ('active' | 'inactive' | 'background' | 'unknown')[]) => {
    heard.length = 0;
    states.forEach(appStateService.handleAppStateChange);
    return [...heard];
  };

  expect(go('inactive', 'active')).toEqual([]);
  expect(go('inactive', 'background', 'unknown')).toEqual(['away']);
  jest.advanceTimersByTime(4 * 60_000);
  expect(go('inactive', 'active')).toEqual(['back', 'back again']);

  appStateService.removeFromForegroundListener('a');
  go('background');
  jest.advanceTimersByTime(6 * 60_000);
  expect(go('active')).toEqual(['back again', 'back after five']);

  go('background');
  jest.setSystemTime(Date.now() - 60 * 60_000);
  expect(go('active')).toContain('back again');
});
