// npx tsx scripts/bench/homeFrames.ts: how smoothly the home tab of the built app moves on a slow phone.
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';

import { startBrowser } from '../../e2e/browser';
import { openApp, questionsAnswered } from '../../e2e/openApp';
import { campaigns } from '../../park-server/content/frontPage';
import { events } from '../../park-server/content/programme';
import type { RunningPark } from '../../park-server/createPark';
import { parkDay, parkTime, serverDate } from '../../park-server/parkTime';
import { serveApp } from '../serveApp';

const EVENTS = 500;
const CAMPAIGNS = 100;
const SLOWER = 4;

/** The park's own records, again and again under new ids. */
const repeat = <Item extends { Id: string }>(records: Item[], count: number) =>
  Array.from({ length: count }, (_, index) => {
    const record = records[index % records.length];
    return { ...record, Id: `${record?.Id}-${index}` };
  });

function fillPark({ lists }: RunningPark) {
  const asked = { language: 'da', now: Date.now() } as const;
  const today = parkDay(asked.now);
  const allDay = {
    EventTimeStart: serverDate(parkTime(today, 0, 1)),
    EventTimeEnd: serverDate(parkTime(today, 23, 59)),
  };
  lists.replace(
    'events',
    repeat(events(asked), EVENTS).map((event) => ({ ...event, ShowTimes: [allDay] })),
  );
  lists.replace('frontpageCampaign', repeat(campaigns(asked), CAMPAIGNS));
}

export type FrameFigures = {
  framesPerSecond: number;
  /** Milliseconds without a new picture, at worst. */
  longest: number;
};

const countFrames = `(() => {
  const times = [];
  let request = requestAnimationFrame(function note(time) {
    times.push(time);
    request = requestAnimationFrame(note);
  });
  globalThis.stopCounting = () => {
    cancelAnimationFrame(request);
    return times;
  };
})()`;

/** The frames that the page draws while it is moved fast. */
async function measureSwipe(
  page: Page,
  y: number,
  way: { xDistance: number } | { yDistance: number },
): Promise<FrameFigures> {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.evaluate(countFrames);
  await phone.send('Input.synthesizeScrollGesture', {
    ...way,
    x: 200,
    y,
    speed: 2500,
    // A browser under test takes no such touches.
    gestureSourceType: 'mouse',
  });
  const times = await page.evaluate<number[]>('stopCounting()');
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  const frames = times.slice(1).map((time, index) => time - (times[index] ?? time));
  const duration = frames.reduce((sum, frame) => sum + frame, 0);
  return { framesPerSecond: (frames.length * 1000) / duration, longest: Math.max(...frames) };
}

/** Through a day with 500 shows and past 100 campaigns, with a processor 4 times slower. */
export async function measureHomeFrames(browser: Browser, web: string) {
  const { address, close } = await serveApp(0, web);
  const stored = { ...questionsAnswered, browserConsents: [] };
  const { page, park, context } = await openApp(browser, { address, stored });
  try {
    fillPark(park);
    await page.reload();
    const shows = page.getByText('DAGENS PROGRAM');
    await shows.waitFor({ timeout: 60_000 });
    await page.waitForTimeout(5000);
    const { y = 0 } = (await shows.boundingBox()) ?? {};
    return {
      sideways: await measureSwipe(page, y + 100, { xDistance: -8000 }),
      down: await measureSwipe(page, 600, { yDistance: -15_000 }),
    };
  } finally {
    await context.close();
    close();
  }
}

async function print() {
  const browser = await startBrowser();
  const figures = await measureHomeFrames(browser, join(__dirname, '../../dist/web'));
  for (const [way, { framesPerSecond, longest }] of Object.entries(figures)) {
    console.log(
      `${way.padEnd(9)} ${framesPerSecond.toFixed(0)} frames a second, longest ${longest.toFixed(0)} ms`,
    );
  }
  await browser.close();
}

if (require.main === module) void print();
