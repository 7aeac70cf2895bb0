import { createTestApp } from '@/app/testApp';
import { persistentStorage } from '@/core/storage/persistentStorage';

import { dataSaga } from './dataSaga';

// Alone in its file: only the first reply that a run of the app gets is looked at this way.
test('a first reply that tells of an error counts for nothing', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const labels = { Data: [], LastUpdatedUtc: '/Date(0)/' };
  const text = JSON.stringify({ error: 'Half of it is missing', labels });
  const app = createTestApp({ park: { moods: [{ path: 'GetData', text }] } });

  await app.run(dataSaga, { refresh: true });
  expect(persistentStorage.labelItems.get()).toBeNull();
  expect(persistentStorage.reloadOnStartup.get()).toBe(true);

  await app.run(dataSaga, { refresh: true });
  expect(persistentStorage.labelItems.get()).toEqual([]);
});
