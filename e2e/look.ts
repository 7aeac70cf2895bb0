/**
 * Opens a screen of the app in the size of a phone and saves a screenshot.
 *
 *   npx tsx e2e/look.ts [path or link] [steps and settings, in any number]
 *
 *   npx tsx e2e/look.ts --out /tmp/home.png
 *   npx tsx e2e/look.ts "app:502" --lang en --size 320x568 --out /tmp/cards.png
 *   npx tsx e2e/look.ts --click "Log ind" --out /tmp/1.png --fill "E-mail=anna@velora.test" --out /tmp/2.png
 *
 * Steps run in the given order:
 *   --out FILE.png       saves what is on the screen now (--full: the whole page of a long one)
 *   --click "TEXT"       taps the first control or text with exactly this text, or else the first that
 *                        contains it; also "#testId" and "css=..."
 *   --fill "LABEL=TEXT"  types into the field with that label or placeholder
 *   --press KEY          presses a key        --scroll N     scrolls N points down
 *   --wait MS            waits                --link app:3   opens another link in the running app
 *   --eval "JS"          runs code in the page and prints its value
 *
 * Settings:
 *   --lang da|en         the phone's language (da)           --size 390x844   the phone's size
 *   --time 2027-06-12T21:30+02:00   when it is, for the app and the park server (now)
 *   --first              the first start, with its questions; otherwise they count as answered
 *   --as anna            this member is logged in (park-server/README.md lists all)
 *   --stored '{"key": value}'   entries that are already stored on the phone
 *   --mood '{"path": "GetData", "delay": 5000}'   how the park server behaves (park-server/README.md)
 *   --settings '{"AppDataRefreshMinutes": 1}'    changes to the settings that the park sends
 *   --url ADDRESS        where the app runs; default: the variable VELORA_URL or port 8081;
 *                        if nothing answers there, an app is started for this call
 *   --errors             prints the errors of the page;  --calls prints the recorded calls
 *
 * Each call has a separate browser context and park server, so several can run at the same time.
 * Starting the app takes a minute or two: leave `npm start` running to make calls quick.
 */
import type { Page, Request } from 'playwright-core';

import type { Mood } from '../park-server/moods';

import { startBrowser } from './browser';
import { openLink } from './onPage';
import { loggedInAs, noAnswers, openApp, questionsAnswered } from './openApp';
import { runningApp } from './runningApp';

const flags = new Set(['first', 'errors', 'calls', 'full']);

type Option = { name: string; value: string };

function readOptions(words: string[]) {
  const options: Option[] = [];
  let target = '/';
  for (let at = 0; at < words.length; at += 1) {
    const word = words[at] ?? '';
    if (!word.startsWith('--')) target = word;
    else if (flags.has(word.slice(2))) options.push({ name: word.slice(2), value: '' });
    else options.push({ name: word.slice(2), value: words[(at += 1)] ?? '' });
  }
  return { target, options };
}

const linkPath = (target: string) =>
  target.startsWith('/') ? target : `/?link=${encodeURIComponent(target)}`;

async function find(page: Page, text: string) {
  if (text.startsWith('#')) return page.getByTestId(text.slice(1)).first();
  if (text.startsWith('css=')) return page.locator(text).first();
  const named = (name: string | RegExp) =>
    (['button', 'link', 'tab', 'checkbox', 'switch', 'radio'] as const)
      .map((role) => page.getByRole(role, { name }))
      .reduce((all, one) => all.or(one), page.getByText(name).or(page.getByLabel(name)))
      .filter({ visible: true })
      .first();
  await named(text).waitFor({ timeout: 15_000 });
  const exact = named(new RegExp(`^\\s*${text.replace(/\W/g, '\\$&')}\\s*$`, 'i'));
  return (await exact.count()) > 0 ? exact : named(text);
}

const NO_REQUESTS_MS = 700;

/** Returns a function that waits until the page has sent no requests for a while. */
function watchRequests(page: Page) {
  const running = new Set<Request>();
  let last = Date.now();
  const end = (request: Request) => {
    running.delete(request);
    last = Date.now();
  };
  page.on('request', (request) => {
    running.add(request);
    last = Date.now();
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  return async () => {
    last = Date.now();
    const latest = last + 20_000;
    while ((running.size > 0 || Date.now() - last < NO_REQUESTS_MS) && Date.now() < latest)
      await page.waitForTimeout(50);
  };
}

const steps: Record<string, (page: Page, value: string, full: boolean) => Promise<unknown>> = {
  out: async (page, path, fullPage) => {
    await page.screenshot({ path, fullPage });
    console.log(path);
  },
  click: async (page, text) => {
    const found = await find(page, text);
    // A transparent button may lie over its text.
    await found.click({ timeout: 5000 }).catch(() => found.click({ force: true }));
    await page.waitForTimeout(300);
  },
  fill: (page, pair) => {
    const [label = '', ...text] = pair.split('=');
    const field = page.getByLabel(label).or(page.getByPlaceholder(label));
    return field.filter({ visible: true }).first().fill(text.join('='), { timeout: 15_000 });
  },
  press: (page, key) => page.keyboard.press(key),
  scroll: async (page, points) => {
    const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
    await page.mouse.move(width / 2, height / 2);
    await page.mouse.wheel(0, Number(points));
    await page.waitForTimeout(500);
  },
  wait: (page, time) => page.waitForTimeout(Number(time)),
  link: openLink,
  eval: async (page, code) => console.log(await page.evaluate(code)),
};

async function look() {
  const { target, options } = readOptions(process.argv.slice(2));
  const last = (name: string) => options.findLast((option) => option.name === name)?.value;
  const has = (name: string) => options.some((option) => option.name === name);
  const unknown = options.find(
    ({ name }) =>
      !flags.has(name) &&
      !steps[name] &&
      !['lang', 'size', 'stored', 'mood', 'settings', 'as', 'url', 'time'].includes(name),
  );
  if (unknown) throw new Error(`There is no --${unknown.name}; the top of e2e/look.ts lists all`);

  const [width, height] = (last('size') ?? '390x844').split('x').map(Number);
  const time = last('time');
  const app = await runningApp(last('url'));
  const browser = await startBrowser();
  try {
    const { page, errors } = await openApp(browser, {
      address: app.address,
      path: linkPath(target),
      language: last('lang') === 'en' ? 'en' : 'da',
      width,
      height,
      time: time ? new Date(time) : undefined,
      stored: {
        ...startingWith(last('as'), has('first')),
        ...JSON.parse(last('stored') ?? '{}'),
      },
      park: {
        settings: JSON.parse(last('settings') ?? '{}') as Record<string, unknown>,
        moods: options
          .filter(({ name }) => name === 'mood')
          .map(({ value }) => JSON.parse(value) as Mood),
      },
    });
    const settle = watchRequests(page);
    await settle();
    try {
      for (const { name, value } of options) {
        if (name === 'out') await settle();
        await steps[name]?.(page, value, has('full'));
      }
    } finally {
      if (has('errors')) console.log(errors.join('\n') || 'No errors');
      if (has('calls')) console.log(await page.evaluate('JSON.stringify(veloraCalls, null, 1)'));
    }
  } finally {
    await browser.close();
    app.stop();
  }
}

function startingWith(member: string | undefined, isFirst: boolean) {
  if (member) return loggedInAs(member);
  return isFirst ? noAnswers : questionsAnswered;
}

look().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exitCode = 1;
});
