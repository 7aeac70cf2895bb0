import { createTestApp } from '@/app/testApp';
import { hideLogs } from '@/app/testClock';
import { persistentStorage as storage } from '@/core/storage/persistentStorage';
import { keyValueStore } from '@/platform/keyValueStore';
import { dataSaga } from '@/server/cache/dataSaga';
import { toPrice } from '@/server/records/readers';

hideLogs('log');

test.each([
  [39, 39],
  ['39 kr.', 39],
  ['39,-', 39],
  ['kr. 1.495,00', 1495],
  ['1.495', 1495],
  ['1.234.567,5', 1_234_567.5],
  ['65.00', 65],
  ['129.0000', 129],
  ['1.495,5000', 1495.5],
  ['0,50 kr.', 0.5],
  ['-20 kr.', -20],
  ['gratis', undefined],
  ['', undefined],
  [null, undefined],
  [NaN, undefined],
])('the price %j is %j kroner', (sent, kroner) => expect(toPrice(sent)).toBe(kroner));

const lists = {
  rides: storage.rides,
  foods: storage.foods,
  locations: storage.locations,
  events: storage.events,
  campaigns: storage.frontPageCampaigns,
  products: storage.shopMenuProducts,
  prices: storage.shopPrices,
  categories: storage.shopCategories,
  hours: storage.openingHoursData,
  inputs: storage.inputs,
  passInfos: storage.passInfos,
};

const stored = () =>
  Object.entries(lists).map(([name, entry]) => {
    const records: object[] = entry.get() ?? [];
    return [name, records.length, JSON.stringify(records).includes('null')] as const;
  });

test('records with missing fields fill the same lists, without null values', async () => {
  await createTestApp().run(dataSaga);
  const sound = stored();
  const prices = storage.shopPrices.get();
  await createTestApp({ park: { moods: [{ path: '*', careless: true }] } }).run(dataSaga);
  expect(stored()).toEqual(sound);
  expect(storage.shopPrices.get()).toEqual(prices);
});

test('stored data is read like the server’s records', async () => {
  const old = [
    { id: '1', key: 7, title: null, accessMinHeight: null, accessMinHeightValue: '120 cm' },
    null,
    { title: 'Nobody' },
  ];
  jest.spyOn(keyValueStore, 'getItem').mockResolvedValue(JSON.stringify(old));
  storage.language.set('en', true);
  const [ride, ...others] = (await storage.rides.getPromise()) ?? [];
  expect(ride).toMatchObject({
    id: '1',
    key: 7,
    accessMinHeightValue: 120,
    keywords: [],
    facts: [],
  });
  expect(ride).not.toHaveProperty('accessMinHeight');
  expect(others).toEqual([]);
});
