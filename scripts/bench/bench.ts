// npm run bench: measures the app on a slow phone, compared with an app that shows one word.
import { join } from 'node:path';

import { startBrowser } from '../../e2e/browser';

import { measureDataReply } from './dataReply';
import { measureHomeFrames } from './homeFrames';
import { bytecodeSize, firstScriptSize } from './sizes';
import { measureVisits, tabsAreUsable } from './visits';

const root = join(__dirname, '../..');
const blank = join(root, '.cache/bench/blank/dist');
const ours = join(root, '.cache/built');

const ROUNDS = 3;
/** Times are not judged if the blank app needs more than this many times its usual time. */
const TOO_SLOW = 1.2;
/** The loading screen stays this long on every machine. */
const LOADING_SECONDS = 1;
/**
 * The limits for both visits, in seconds, and the blank app's times on the machine where they were
 * chosen. On other machines, the time after the loading screen may grow and shrink with the blank app's
 * time in the same run. On a much slower one, times are printed but not judged.
 */
const limits = { first: { atMost: 4.8, blank: 0.8 }, second: { atMost: 1.9, blank: 0.3 } };

type Row = {
  name: string;
  unit: string;
  digits?: number;
  /** One value for each round. */
  blank?: number[];
  ours: number[];
  atMost?: number;
  atLeast?: number;
};

const sorted = (values: number[]) => [...values].sort((a, b) => a - b);
const median = (values: number[]) => sorted(values)[Math.floor(values.length / 2)] ?? NaN;

function print({ name, unit, digits = 0, blank: theirs, ours: own, atMost, atLeast }: Row) {
  const show = (values: number[]) => {
    const [low, high] = [sorted(values)[0], sorted(values).at(-1)].map((n) => n?.toFixed(digits));
    const spread = low === high ? '' : ` (${low}–${high})`;
    return `${median(values).toFixed(digits)} ${unit}${spread}`;
  };
  const limit =
    atMost !== undefined
      ? `at most ${atMost.toFixed(digits)}`
      : atLeast !== undefined
        ? `at least ${atLeast}`
        : '';
  const isKept = median(own) <= (atMost ?? Infinity) && median(own) >= (atLeast ?? -Infinity);
  const cells = [name.padEnd(52), (theirs ? show(theirs) : '').padEnd(20), show(own).padEnd(22)];
  console.log(`${cells.join('')}${limit && `${limit.padEnd(15)}${isKept ? 'kept' : 'NOT KEPT'}`}`);
}

async function bench() {
  const browser = await startBrowser();
  const visits = { blank: [], ours: [] } as Record<
    'blank' | 'ours',
    Awaited<ReturnType<typeof measureVisits>>[]
  >;
  const frames: Awaited<ReturnType<typeof measureHomeFrames>>[] = [];
  // Both apps take turns, so that other work on the machine slows both down equally.
  for (let round = 0; round < ROUNDS; round += 1) {
    const wordIsShown = `document.body?.textContent.includes('Hello')`;
    visits.blank.push(await measureVisits(browser, join(blank, 'web'), wordIsShown));
    visits.ours.push(await measureVisits(browser, join(ours, 'web'), tabsAreUsable));
    frames.push(await measureHomeFrames(browser, join(ours, 'web')));
  }
  await browser.close();

  const slowness = median(visits.blank.map(({ first }) => first.seconds)) / limits.first.blank;
  const unlessSlow = (limit: number) => (slowness > TOO_SLOW ? undefined : limit);
  const seconds = (which: 'first' | 'second') => {
    const limit = limits[which];
    const blankSeconds = visits.blank.map((visit) => visit[which].seconds);
    return {
      unit: 's',
      digits: 1,
      blank: blankSeconds,
      ours: visits.ours.map((visit) => visit[which].seconds),
      atMost: unlessSlow(
        LOADING_SECONDS + (limit.atMost - LOADING_SECONDS) * (median(blankSeconds) / limit.blank),
      ),
    };
  };
  const fetched = (list: typeof visits.ours) =>
    list.map(({ first }) => first.files.reduce((sum, { kilobytes }) => sum + kilobytes, 0));

  console.log(''.padEnd(52) + 'blank app'.padEnd(20) + 'ours');
  print({ name: 'first visit until the tabs can be used, slow', ...seconds('first') });
  print({ name: 'second visit, slow', ...seconds('second') });
  print({
    name: 'fetched until then on the first visit',
    unit: 'kB',
    blank: fetched(visits.blank),
    ours: fetched(visits.ours),
  });
  print({
    name: 'first script, gzip',
    unit: 'kB',
    blank: [firstScriptSize(join(blank, 'web'))],
    ours: [firstScriptSize(join(ours, 'web'))],
    atMost: 420,
  });
  print({
    name: 'Android bytecode',
    unit: 'MB',
    digits: 1,
    blank: [bytecodeSize(join(blank, 'android'))],
    ours: [bytecodeSize(join(ours, 'android'))],
    atMost: 6.8,
  });
  for (const way of ['down', 'sideways'] as const) {
    print({
      name: `home tab scrolled ${way}, slow: frames a second`,
      unit: '',
      ours: frames.map((round) => round[way].framesPerSecond),
      atLeast: unlessSlow(55),
    });
    print({ name: '  longest gap', unit: 'ms', ours: frames.map((round) => round[way].longest) });
  }
  const { records, longestBlock } = await measureDataReply();
  const block = `${records} records arrive: the page is blocked`;
  print({ name: block, unit: 'ms', ours: [longestBlock], atMost: unlessSlow(100) });

  if (slowness > TOO_SLOW) {
    console.log(
      `\nThis machine is slow or busy: the blank app took ${slowness.toFixed(1)} times as long as usual. So only the sizes have limits here; compare the times with those of the version before.`,
    );
  }
}

void bench();
