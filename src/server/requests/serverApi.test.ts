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
  ['half an answer', { text: '{"Data":{"Items' }, 'Network request failed', 500, false],
])('a failed call gives %s', async (_, mood, message, code, dataIsJson) => {
  createTestApp({ park: { moods: [{ path: '*', ...mood }] } });
  await expect(callServer('/Call', 'get')).rejects.toMatchObject({ message, code, dataIsJson });
});

test.each([
  ['without an answer', () => new Promise<Response>(() => {})],
  ['whose answer never ends', async () => ({ text: () => new Promise(() => {}) }) as Response],
])('a request %s is aborted at its deadline', async (_, answer) => {
  const send = jest.fn<Promise<Response>, Parameters<typeof fetch>>(answer);
  globalThis.fetch = send;
  limitEveryRequest();
  const call = expect(callServer('/Pay', 'post', { deadline: 5000 })).rejects.toThrow('Timeout');
  await advanceClock(4900);
  expect(send.mock.calls[0]?.[1]?.signal?.aborted).toBe(false);
  await advanceClock(100);
  await call;
  expect(send.mock.calls[0]?.[1]?.signal?.aborted).toBe(true);
});

test('every request of the app has a timeout, including those of packages', async () => {
  const send = jest.fn<Promise<Response>, Parameters<typeof fetch>>(() => new Promise(() => {}));
  globalThis.fetch = send;
  limitEveryRequest();
  const request = expect(fetch('https://elsewhere.example')).rejects.toThrow('Timeout');
  await advanceClock(60_000);
  await request;
  expect(send.mock.calls[0]?.[1]?.signal?.aborted).toBe(true);
});

test('a byte-order mark before the JSON of an answer is ignored', async () => {
  createTestApp({ park: { moods: [{ path: '*', text: '\uFEFF{"Data":1}' }] } });
  await expect(callServer('/Call', 'get')).resolves.toEqual({ Data: 1 });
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
