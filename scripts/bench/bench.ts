// npm run bench: what the app costs a visitor's phone, beside an app that shows one word.
import { join } from 'node:path';

import { startBrowser } from '../../e2e/browser';

import { buildBlankApp } from './blankApp';
import { measureDataReply } from './dataReply';
import { measureHomeFrames } from './homeFrames';
import { measureStart, measureUsable } from './startFigures';

const dist = join(__dirname, '../../dist');

/** The loading screen stays this long by design once the app behind it is ready. */
const CURTAIN = 1000;

const row = (name: string, ...cells: string[]) =>
  console.log(name.padEnd(34) + cells.map((cell) => cell.padStart(12)).join(''));

async function bench() {
  const blankFolder = buildBlankApp();
  const browser = await startBrowser();
  const blank = await measureStart(browser, blankFolder, blankFolder);
  const ours = await measureStart(browser, join(dist, 'web'), join(dist, 'android'));

  row('', 'blank app', 'ours', 'at most');
  row(
    'first script, gzip',
    `${blank.script.toFixed(0)} kB`,
    `${ours.script.toFixed(0)} kB`,
    '450 kB',
  );
  row('first paint', `${blank.fast.toFixed(0)} ms`, `${ours.fast.toFixed(0)} ms`, '');
  row(
    'first paint, slow',
    `${(blank.slow / 1000).toFixed(1)} s`,
    `${(ours.slow / 1000).toFixed(1)} s`,
    '4 s',
  );
  row(
    'Android bytecode',
    `${blank.bytecode.toFixed(1)} MB`,
    `${ours.bytecode.toFixed(1)} MB`,
    '8 MB',
  );

  const usable = (await measureUsable(browser, join(dist, 'web'))) - CURTAIN;
  row('usable tab with stored data', '', `${usable.toFixed(0)} ms`, '');

  const frames = await measureHomeFrames(browser, join(dist, 'web'));
  const perSecond = ({ framesPerSecond }: { framesPerSecond: number }) =>
    `${framesPerSecond.toFixed(0)} a s`;
  row('home tab, frames sideways, slow', '', perSecond(frames.sideways), '');
  row('home tab, frames down, slow', '', perSecond(frames.down), '');

  const reply = await measureDataReply();
  row(`${reply.records} records taken in`, '', `${reply.takeIn.toFixed(0)} ms`, '');
  row('  times JSON.parse of their text', '', (reply.takeIn / reply.parse).toFixed(1), '10');
  row('  longest block', '', `${reply.longestBlock.toFixed(0)} ms`, '100 ms');
  await browser.close();
}

void bench();
