import { fireEvent } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import { recordedCalls } from '@/platform/recordedCalls';

import type { Mood } from '../../../park-server/moods';

import { AppWebViewScene } from './AppWebViewScene';

type Params = { url: string; referer?: string; disableOpenInBrowser?: boolean };

const show = (params: Params, moods: Mood[] = []) =>
  createTestApp({ labels: { InAppOpenInBrowser: 'Åbn i browser' }, park: { moods } }).render(
    <AppWebViewScene route={{ key: '1', name: 'IN_APP_WEB_VIEW_SCENE', params }} />,
  );

test.each([
  ['https://velora.example/a', 'https://velora.example/a?cookiesOff=true'],
  ['https://velora.example/a?b=1', 'https://velora.example/a?b=1&cookiesOff=true'],
  ['https://velora.example/a#c?d', 'https://velora.example/a?cookiesOff=true#c?d'],
])('a park link to %s loads %s and opens unchanged in the browser', (url, address) => {
  jest.spyOn(globalThis, 'open').mockImplementation();
  const screen = show({ url, referer: 'app' });
  expect(screen.container.querySelector('iframe')?.src).toBe(address);
  fireEvent.click(screen.getByText('Åbn i browser'));
  expect(recordedCalls).toContainEqual({ name: 'urlOpener.open', args: [url] });
});

test('a booking loads unchanged, stays in the app, and a script does not load at all', () => {
  const booking = show({ url: 'https://tables.example/1', disableOpenInBrowser: true });
  expect(booking.container.querySelector('iframe')?.src).toBe('https://tables.example/1');
  expect(booking.queryByText('Åbn i browser')).toBeNull();
  const script = show({ url: 'javascript:alert(1)' });
  expect(script.container.querySelector('iframe')?.getAttribute('src')).toBeNull();
});

test('a page without a connection says so, and can be tried again', async () => {
  const screen = show({ url: 'https://velora.example/a' }, [{ path: '*', drop: true, times: 1 }]);
  fireEvent.click(await screen.findByText('Prøv igen'));
  expect(screen.container.querySelector('iframe')?.src).toBe('https://velora.example/a');
});
