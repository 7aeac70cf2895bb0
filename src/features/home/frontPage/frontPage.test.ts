import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { resetDataSagas } from '@/server/cache/dataSaga';

import type { InAppExperienceWire } from './frontPageWire';
import { homeSelector } from './homeSlice';

test('a tile loses the intro that the park has taken away', async () => {
  const app = createTestApp();
  const receive = async (IntroScene?: InAppExperienceWire['IntroScene']) => {
    app.park.lists.replace('inAppExperiences', [{ Id: '{A}', Link: 'app:100', IntroScene }]);
    persistentStorage.reloadOnStartup.set(true);
    await app.run(resetDataSagas, ['main']);
    return homeSelector.inAppExperiences(app.store.getState())?.[0]?.intro;
  };
  expect(await receive({ Id: '{I}', Link: 'app:200' })).toMatchObject({ link: 'app:200' });
  expect(await receive({ Id: '{I}' })).toMatchObject({ link: 'app:100' });
  expect(await receive()).toBeUndefined();
});
