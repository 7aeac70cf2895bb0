// Runs in Node as a bundle with the app's real store, sagas and data types.
import { monitorEventLoopDelay, performance } from 'node:perf_hooks';

import { createPark } from '../../park-server/createPark';
import { createAppStore } from '../../src/app/store';
import { persistentStorage } from '../../src/core/storage/persistentStorage';
import { dataSaga } from '../../src/server/cache/dataSaga';

type Reply = Record<string, { Data: { Id: string; IntroductionHeadline?: string }[] }>;

const RECORDS = 5000;
const ROUNDS = 15;

const median = (values: number[]) =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** The park's lists, repeated until they have the wanted number of records. */
async function createReply(): Promise<Reply> {
  const { body } = await createPark().handle({ method: 'GET', url: '/AppShop/AppData/GetData' });
  const reply = JSON.parse(String(body)) as Reply;
  const lists = Object.entries(reply).filter(([name]) => name !== 'labels' && name !== 'settings');
  const times = RECORDS / lists.reduce((sum, [, { Data }]) => sum + Data.length, 0);
  for (const [, list] of lists) {
    const wanted = Math.round(list.Data.length * times);
    list.Data = Array.from({ length: wanted }, (_, index) => {
      const record = list.Data[index % list.Data.length];
      return { ...record, Id: `${record?.Id}-${index}` };
    });
  }
  return reply;
}

async function measure() {
  const reply = await createReply();
  const store = createAppStore();
  console.log = () => {};
  // The app decodes HTML entities with a text area.
  globalThis.document = { createElement: () => ({ textContent: '' }) } as unknown as Document;

  const parsing: number[] = [];
  const processing: number[] = [];
  const blocks: number[] = [];
  let text = '';
  globalThis.fetch = (async () => ({
    ok: true,
    status: 200,
    text: async () => text,
  })) as unknown as typeof fetch;

  for (let round = 0; round < ROUNDS; round += 1) {
    // Changes every record, so that the app must process all lists.
    for (const { Data } of Object.values(reply)) {
      for (const record of Data) record.IntroductionHeadline = `Round ${round}`;
    }
    text = JSON.stringify(reply);
    let start = performance.now();
    JSON.parse(text);
    parsing.push(performance.now() - start);

    persistentStorage.reloadOnStartup.set(true);
    const delays = monitorEventLoopDelay({ resolution: 1 });
    await new Promise((resolve) => setTimeout(resolve, 20));
    delays.enable();
    await new Promise((resolve) => setTimeout(resolve, 20));
    delays.reset();
    const before = performance.eventLoopUtilization();
    start = performance.now();
    await store.runSaga(dataSaga, { refresh: true }).toPromise();
    await new Promise((resolve) => setTimeout(resolve, 20));
    processing.push(performance.eventLoopUtilization(before).active);
    delays.disable();
    blocks.push(delays.max / 1e6);
  }
  const records = Object.values(reply).reduce((sum, { Data }) => sum + Data.length, 0);
  return {
    records,
    kilobytes: Math.round(text.length / 1000),
    parse: median(parsing),
    processing: median(processing),
    longestBlock: median(blocks),
  };
}

void measure().then((figures) => process.stdout.write(JSON.stringify(figures)));
