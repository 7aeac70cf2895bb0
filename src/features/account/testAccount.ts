import { pass } from '@/app/testClock';
import { openNavigation } from '@/app/testNavigation';
import { dataSaga } from '@/server/cache/dataSaga';

import type { Mood } from '../../../park-server/moods';

import { loginEmailRequest } from './login/loginActions';

export const logIn = (member: string, Password = 'lanterne1') =>
  loginEmailRequest({ Email: `${member}@velora.test`, Password });

/** The app behind one test with all its screens and the park's data, and who has logged in. */
export async function openAccount(member?: string, moods: Mood[] = []) {
  const app = await openNavigation({ park: { moods } });
  const loaded = app.run(dataSaga);
  await pass();
  await loaded;
  if (!member) return app;
  await app.send(logIn(member));
  await pass();
  return app;
}
