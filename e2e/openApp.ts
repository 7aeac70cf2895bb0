import { stripVTControlCharacters } from 'node:util';
import type { Browser, BrowserContext, Page, Request } from 'playwright-core';

import { contentId } from '../park-server/content/contentId';
import { createPark, type ParkOptions, type RunningPark } from '../park-server/createPark';
import { isParkPath } from '../park-server/parkMiddleware';
import { toBitmap } from '../park-server/pictures/toBitmap';
import type { RecordedCall } from '../src/platform/recordedCalls';

export type OpenOptions = {
  /** The URL of the app. */
  address: string;
  path?: string;
  /** The language of the browser, which is also that of the app at its first start. */
  language?: 'da' | 'en';
  width?: number;
  height?: number;
  /** The height of the whole screen. A browser's window is lower, because of the bars around it. */
  screenHeight?: number;
  /** A computer with a mouse instead of a phone. In a wide window, the app then runs in a frame. */
  isComputer?: boolean;
  /** The time zone of the phone. */
  timeZone?: string;
  park?: ParkOptions;
  /** Entries that are already stored on the phone. */
  stored?: Record<string, unknown>;
  /** Sets the clocks of the page and the park server. Needed for `wait`. */
  time?: Date;
};

export type OpenedApp = {
  page: Page;
  context: BrowserContext;
  /** The park server of this page. */
  park: RunningPark;
  /** Errors in the console and uncaught errors. */
  errors: string[];
  /** Calls to the phone's services, the oldest first. */
  calls: () => Promise<RecordedCall[]>;
  /** Reads a stored entry. */
  readEntry: (key: string) => Promise<unknown>;
  /** Closes the app and changes its stored entries; `page.goto` opens it again. */
  changeEntries: (change: (key: string, value: unknown) => unknown) => Promise<void>;
  /** Moves the clocks of the page and the park server forward, without real waiting. */
  wait: (milliseconds: number) => Promise<void>;
};

/** Answers to the questions about consent and push messages, which most tests do not need. */
const answers = {
  browserConsents: ['analytics', 'advertising', 'performance', 'facebook'],
  browserAllowsPush: false,
};
/** For a phone that has not asked these questions yet. */
export const noAnswers = { browserConsents: undefined, browserAllowsPush: undefined };

/** Entries of a phone on which the questions of the first start are answered. */
export const questionsAnswered = {
  appStartedNumberOfTimes: 1,
  lastAskedForMitVeloraWhenAppStartedNumberOfTimes: 1,
  lastTimeAskedForMitVeloraIntro: Date.now(),
  lastCheckPushMitVelora: Date.now(),
};

/** Entries of a phone on which this member is logged in; the app fetches the rest. */
export const loggedInAs = (name: string) => ({
  ...questionsAnswered,
  loginToken: `${contentId(`member-${name}@velora.test`)}.stored`,
  profile: {
    contacts: [],
    passes: [],
    tickets: [],
    interests: [],
    involvements: [],
    permissions: [],
    recommendedAction: [],
    paymentMethods: [],
  },
});

/** Answers the page's requests with a park server in this process. It needs no port. */
async function connectPark(context: BrowserContext, park: RunningPark) {
  const toPark = async (request: Request) => {
    const { pathname, search, host } = new URL(request.url());
    return park.handle({
      method: request.method(),
      url: pathname + search,
      headers: { ...(await request.allHeaders()), host },
      body: request.postData() ?? undefined,
    });
  };
  await context.route(
    (url) => isParkPath(url.pathname),
    async (route) => {
      const answer = await toPark(route.request());
      if (answer.dropped) return route.abort('connectionreset');
      const body = typeof answer.body === 'string' ? answer.body : Buffer.from(answer.body);
      await route.fulfill({ status: answer.status, headers: answer.headers, body });
    },
  );
}

const openEntries = `new Promise((resolve, reject) => {
  const opening = indexedDB.open('velora');
  opening.onupgradeneeded = () => opening.result.createObjectStore('entries');
  opening.onsuccess = () => resolve(opening.result);
  opening.onerror = reject;
})`;

type AnyPage = {
  goto: (url: string) => Promise<unknown>;
  evaluate: (code: string) => Promise<unknown>;
};

/** Writes entries to the app's store before the app starts. */
export async function writeEntries(
  page: AnyPage,
  address: string,
  stored: Record<string, unknown> = {},
) {
  await page.goto(new URL('/park/blank', address).href);
  const entries = { ...answers, ...stored };
  const texts = Object.entries(entries).map(([key, value]) => [key, JSON.stringify(value)]);
  await page.evaluate(`(async () => {
    const database = await ${openEntries};
    const writing = database.transaction('entries', 'readwrite');
    for (const [key, text] of ${JSON.stringify(texts)}) writing.objectStore('entries').put(text, key);
    await new Promise((resolve) => (writing.oncomplete = resolve));
    database.close();
  })()`);
}

/** Reads an entry from the app's store. */
const readEntry = async (page: Page, key: string): Promise<unknown> => {
  const text = await page.evaluate<string | null>(`(async () => {
    const database = await ${openEntries};
    const reading = database.transaction('entries').objectStore('entries').get(${JSON.stringify(key)});
    await new Promise((resolve) => (reading.onsuccess = resolve));
    database.close();
    return reading.result ?? null;
  })()`);
  return text === null ? undefined : JSON.parse(text);
};

/** All stored entries, as texts. */
const readEntries = (page: Page) =>
  page.evaluate<Record<string, string>>(`(async () => {
    const database = await ${openEntries};
    const store = database.transaction('entries').objectStore('entries');
    const [keys, values] = [store.getAllKeys(), store.getAll()];
    await new Promise((resolve) => (values.onsuccess = resolve));
    database.close();
    return Object.fromEntries(keys.result.map((key, at) => [key, values.result[at]]));
  })()`);

/** The bundler answers with JSON. Its message contains colour codes for a terminal. */
function readComplaint(text: string) {
  try {
    const { message } = JSON.parse(text) as { message: string };
    return stripVTControlCharacters(message);
  } catch {
    return text;
  }
}

/** The development server bundles the app for the first page, which takes minutes on a busy computer. */
const FIRST_PAGE_MS = 300_000;

/** Opens the app with the entries in `stored`. */
export async function openApp(browser: Browser, options: OpenOptions): Promise<OpenedApp> {
  const { address, path = '/', language = 'da', width = 390, height = 844, time } = options;
  const { timeZone = 'Europe/Copenhagen', isComputer = false, screenHeight = height } = options;
  const context = await browser.newContext({
    viewport: { width, height },
    screen: { width: isComputer ? 1440 : width, height: screenHeight },
    locale: language === 'da' ? 'da-DK' : 'en-GB',
    timezoneId: timeZone,
    deviceScaleFactor: 2,
    hasTouch: !isComputer,
  });
  let ahead = (time?.getTime() ?? Date.now()) - Date.now();
  const park = createPark({ toBitmap, now: () => Date.now() + ahead, ...options.park });
  await connectPark(context, park);
  // Blocks the development server's messages: a saved file must not reload the page.
  await context.routeWebSocket('**/*', () => {});

  const page = await context.newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(message.text());
  });
  let complaint: Promise<string> | undefined;
  page.on('response', (response) => {
    // Requests the bundle again, because the browser does not keep the body of the error.
    if (response.status() === 500 && response.url().includes('.bundle')) {
      complaint = fetch(response.url()).then((reply) => reply.text());
    }
  });
  if (time) await page.clock.install({ time });
  await writeEntries(page, address, options.stored);
  await page.goto(new URL(path, address).href, { timeout: FIRST_PAGE_MS });
  if (complaint) throw new Error(`The app does not build:\n${readComplaint(await complaint)}`);
  return {
    page,
    context,
    park,
    errors,
    calls: () => page.evaluate<RecordedCall[]>('veloraCalls'),
    readEntry: (key) => readEntry(page, key),
    changeEntries: async (change) => {
      await page.goto(new URL('/park/blank', address).href);
      const kept = await readEntries(page);
      const changed = Object.entries(kept).map(([key, text]) => [
        key,
        change(key, JSON.parse(text)),
      ]);
      await writeEntries(page, address, Object.fromEntries(changed) as Record<string, unknown>);
    },
    wait: async (milliseconds) => {
      ahead += milliseconds;
      await page.clock.fastForward(milliseconds);
    },
  };
}
