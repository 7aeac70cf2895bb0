import { SECOND } from '@/core/time/durations';
import { perRun } from '@/platform/perRun';
import type { AppDataWire } from '@/server/cache/appDataWire';

import { callServer, withDeviceParameters, type ServerCallError } from './serverApi';

const deadline = 10 * SECOND;

/** Requests without a login. The second is only sent if the first does not tell enough. */
const questions = [
  // The time keeps phones and browsers from answering out of their cache.
  () => {
    const query = withDeviceParameters({ dataTypes: 'settings', time: Date.now() });
    return callServer<AppDataWire | null>('/AppShop/AppData/GetData', 'get', { query, deadline });
  },
  () => {
    const path = '/MitVelora/MitVuruzaZivLogin/TermsAndConditions';
    const body = withDeviceParameters();
    return callServer<AppDataWire | null>(path, 'post', { body, deadline });
  },
];

async function ask(): Promise<boolean> {
  for (const question of questions) {
    try {
      const reply = await question();
      // The server may refuse every member while this version of the app is closed.
      return reply?.settings?.Data?.[0]?.KillSwitchSettings?.IsVersionClosed !== true;
    } catch (error) {
      const { code } = error as ServerCallError;
      if (code === 403) return false;
      // Errors such as 404 come from the server itself. 429 and those from 500 on, which also stand
      // for a lost connection, may come from something before it.
      if (code !== 429 && code < 500) return true;
    }
  }
  return false;
}

const thisRun = perRun(() => ({ answer: undefined as Promise<boolean> | undefined }));

/**
 * Asks the server for something that needs no login, after it has refused one with 403. If it
 * refuses that too, the login may still be good: firewalls refuse every request from an address that
 * sends too many, and the visitors of the park share one. Many refused requests ask only once.
 */
export function servesOthers(): Promise<boolean> {
  const memory = thisRun();
  memory.answer ??= ask().finally(() => (memory.answer = undefined));
  return memory.answer;
}
