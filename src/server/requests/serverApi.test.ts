import { createTestApp } from '@/app/testApp';
import { advanceClock, holdClock } from '@/app/testClock';
import { recordedCalls } from '@/platform/recordedCalls';

import { limitEveryRequest } from './deadline';
import { callServer, withDeviceParameters } from './serverApi';

holdClock();

test.each([
  ['the reason in a JSON body', { status: 400, text: '{"errorMessage":"Nej"}' }, 'Nej', 400, true],
  ['the text of any other body', { status: 502, text: 'Ups' }, 'Ups', 502, false],
  ['an answer that is empty', { status: 204, text: '' }, expect.any(String), 500, false],
  ['a broken connection', { drop: true }, 'Network request failed', 500, false],
])('a failed call gives %s', async (_, mood, message, code, dataIsJson) => {
  createTestApp({ park: { moods: [{ path: '*', ...mood }] } });
  await expect(callServer('/Call', 'get')).rejects.toMatchObject({ message, code, dataIsJson });
});

test('an answer whose body never ends also times out', async () => {
  globalThis.fetch = async () => ({ ok: true, text: () => new Promise(() => {}) }) as Response;
  const call = expect(callServer('/Call', 'get', { deadline: 5000 })).rejects.toThrow('Timeout');
  await advanceClock(5000);
  await call;
});

test('every request of the app has a timeout, including those of packages', async () => {
  globalThis.fetch = () => new Promise(() => {});
  limitEveryRequest();
  const request = expect(fetch('https://elsewhere.example')).rejects.toThrow('Timeout');
  await advanceClock(60_000);
  await request;
});

test('tokens in the address are not sent to the performance monitoring', async () => {
  createTestApp();
  const fetched = jest.spyOn(globalThis, 'fetch');
  const query = withDeviceParameters({ pushtoken: 'se&cret', language: 'xx' });
  await callServer('/layouts/app/Device.ashx?func=setdeviceinfo', 'get', { query }).catch(() => {});

  expect(String(fetched.mock.calls[0]?.[0])).toContain('pushtoken=se%26cret&language=da');
  expect(recordedCalls.at(-1)).toMatchObject({ name: 'httpMetrics' });
  expect(JSON.stringify(recordedCalls.at(-1))).not.toMatch(/cret|\?/);
});
