import { createTestApp } from '@/app/testApp';
import { setIsLoggedIn, setLoginToken } from '@/features/account/mitVeloraSlice';
import { updateProfileFromServer } from '@/features/account/profile/updateProfileFromServer';

import { contentId } from '../../../../park-server/content/contentId';
import type { Mood } from '../../../../park-server/moods';

export const advanceTimers = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

/** Logs in a member with a ticket of each kind. The server gets the moods after the login. */
export async function openAsTicketHolder(...moods: Mood[]) {
  const app = createTestApp();
  app.store.dispatch(setLoginToken(`${contentId('member-signe@velora.test')}.test`));
  app.store.dispatch(setIsLoggedIn(true));
  const profile = app.run(updateProfileFromServer);
  await advanceTimers(100);
  await profile;
  moods.forEach(app.park.moods.add);
  return app;
}
