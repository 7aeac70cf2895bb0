// npx tsx scripts/bench/homeFrames.ts: how smoothly the home tab of the built app scrolls on a slow phone.
import { join } from 'node:path';
import type { Browser, CDPSession, Page } from 'playwright-core';

import { startBrowser } from '../../e2e/browser';
import { openApp, questionsAnswered } from '../../e2e/openApp';
import { campaigns } from '../../park-server/content/frontPage';
import { events } from '../../park-server/content/programme';
import type { RunningPark } from '../../park-server/createPark';
import { parkDay, parkTime, serverDate } from '../../park-server/parkTime';
import { serveApp } from '../serveApp';

const EVENTS = 500;
const CAMPAIGNS = 100;
const CPU_SLOWDOWN = 4;
const FLICKS = 12;
const STEPS = 8;
const FRAME_MS = 16;

/** Repeats the park's records with new ids. */
const repeat = <Item extends { Id?: string | null }>(records: Item[], count: number) =>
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

type FrameFigures = {
  framesPerSecond: number;
  /** The longest time between two frames, in milliseconds. */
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

/** How far the list is scrolled that is scrolled the farthest, in points. */
const farthestScroll = `Math.max(
  ...[...document.querySelectorAll('div')].map((element) => element.scrollTop),
)`;

type Point = { x: number; y: number };

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** A quick swipe, after which the page continues to scroll. */
async function flick(phone: CDPSession, from: Point, to: Point) {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', from);
  for (let step = 1; step <= STEPS; step += 1) {
    const part = step / STEPS;
    const x = from.x + (to.x - from.x) * part;
    const y = from.y + (to.y - from.y) * part;
    void touch('touchMove', { x, y });
    await pause(FRAME_MS);
  }
  await touch('touchEnd');
}

/** Counts the frames that the page draws during several swipes. */
async function measureFlicks(page: Page, from: Point, to: Point): Promise<FrameFigures> {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: CPU_SLOWDOWN });
  await page.evaluate(countFrames);
  for (let count = 0; count < FLICKS; count += 1) {
    await flick(phone, from, to);
    await pause(300);
  }
  const times = await page.evaluate<number[]>('stopCounting()');
  await phone.detach();
  const frames = times.slice(1).map((time, index) => time - (times[index] ?? time));
  const duration = frames.reduce((sum, frame) => sum + frame, 0);
  return { framesPerSecond: (frames.length * 1000) / duration, longest: Math.max(...frames) };
}

/** Scrolls through 500 shows and 100 campaigns, with a processor that is 4 times slower. */
export async function measureHomeFrames(browser: Browser, web: string) {
  const { address, close } = await serveApp(0, web);
  // The app starts only when the park is filled. Otherwise it may keep the first records it gets.
  const { page, park, context } = await openApp(browser, {
    address,
    path: '/park/blank',
    stored: questionsAnswered,
  });
  try {
    fillPark(park);
    await page.goto(address);
    const shows = page.getByText('DAGENS PROGRAM');
    await shows.waitFor({ timeout: 60_000 });
    await page.waitForTimeout(5000);
    const { y = 0 } = (await shows.boundingBox()) ?? {};
    const sideways = await measureFlicks(page, { x: 330, y: y + 120 }, { x: 50, y: y + 120 });
    const down = await measureFlicks(page, { x: 200, y: 620 }, { x: 200, y: 200 });
    const scrolled = await page.evaluate<number>(farthestScroll);
    if (scrolled < FLICKS * 1000) throw new Error(`The home tab scrolled only ${scrolled} points.`);
    return { sideways, down };
  } finally {
    await context.close();
    close();
  }
}

async function print() {
  const browser = await startBrowser();
  const figures = await measureHomeFrames(browser, join(__dirname, '../../.cache/built/web'));
  for (const [way, { framesPerSecond, longest }] of Object.entries(figures)) {
    console.log(
      `${way.padEnd(9)} ${framesPerSecond.toFixed(0)} frames a second, longest ${longest.toFixed(0)} ms`,
    );
  }
  await browser.close();
}

if (require.main === module) void print();
