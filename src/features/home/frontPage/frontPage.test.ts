import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { resetDataSagas } from '@/server/cache/dataSaga';

import type { InAppExperienceWire } from './frontPageWire';
import { homeSelector } from './homeSlice';

test('the intro of a tile uses the tile’s link and picture, and goes when the park removes it', async () => {
  const app = createTestApp();
  const receive = async (IntroScene?: InAppExperienceWire['IntroScene']) => {
    app.park.lists.replace('inAppExperiences', [
      { Id: '{A}', Link: 'app:100', Image: '/tile.jpg', IntroScene },
    ]);
    persistentStorage.reloadOnStartup.set(true);
    await app.run(resetDataSagas, ['main']);
    return homeSelector.inAppExperiences(app.store.getState())?.[0]?.intro;
  };
  expect(await receive({ Id: '{I}', Link: 'app:200' })).toMatchObject({ link: 'app:200' });
  expect(await receive({ Id: '' })).toMatchObject({ link: 'app:100', image: '/tile.jpg' });
  expect(await receive()).toBeUndefined();
});
