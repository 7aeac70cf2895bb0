/**
 * Takes the picture at the top of the README: four screens of the app, side by side.
 *
 *   npx tsx e2e/readmePicture.ts
 */
import { statSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import sharp, { type OverlayOptions } from 'sharp';

import { contentId } from '../park-server/content/contentId';

import { startBrowser } from './browser';
import { button, shown, takesTouches } from './onPage';
import { loggedInAs, openApp, questionsAnswered } from './openApp';
import { runningApp } from './runningApp';

const file = join(__dirname, '../pictures/screens.webp');

type Screen = { link: string; member?: string; act?: (page: Page) => Promise<void> };

const screens: Screen[] = [
  { link: 'app:200' },
  { link: `app:3|${contentId('moon-carousel')}` },
  {
    link: 'app:508',
    member: 'signe',
    act: async (page) => {
      const ticket = button(page, 'Dagsbillet, barn');
      await takesTouches(ticket);
      await ticket.click();
    },
  },
  { link: 'app:700', member: 'anna' },
];

/** The size of a phone in the picture, the space around it, and its rounded corners, in pixels. */
const [WIDTH, HEIGHT, SPACE, CORNER] = [400, 866, 20, 44];
/** For the animations of a screen that opens, and for its pictures. */
const OPENING_MS = 4000;

async function takeScreen(browser: Browser, address: string, { link, member, act }: Screen) {
  const { page, context } = await openApp(browser, {
    address,
    path: `/?link=${encodeURIComponent(link)}`,
    stored: member ? loggedInAs(member) : questionsAnswered,
  });
  await shown(page);
  await page.waitForTimeout(OPENING_MS);
  if (act) {
    await act(page);
    await page.waitForTimeout(OPENING_MS);
  }
  const picture = await page.screenshot();
  await context.close();
  return picture;
}

const drawing = (content: string) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}">${content}</svg>`,
  );
const outline = (paint: string) =>
  `<rect x="2" y="2" width="${WIDTH - 4}" height="${HEIGHT - 4}" rx="${CORNER}" ${paint}/>`;

/** Rounds the corners and draws the edge of the phone. */
const asPhone = async (screen: Buffer) =>
  sharp(screen)
    .resize(WIDTH, HEIGHT)
    .composite([
      { input: drawing(outline('')), blend: 'dest-in' },
      { input: drawing(outline('fill="none" stroke="#1b2b27" stroke-width="4"')) },
    ])
    .png()
    .toBuffer();

async function main() {
  const app = await runningApp();
  const browser = await startBrowser();
  const phones: OverlayOptions[] = [];
  for (const screen of screens) {
    const input = await asPhone(await takeScreen(browser, app.address, screen));
    phones.push({ input, left: SPACE + phones.length * (WIDTH + 2 * SPACE), top: 0 });
  }
  await browser.close();
  app.stop();
  const width = phones.length * (WIDTH + 2 * SPACE);
  await sharp({ create: { width, height: HEIGHT, channels: 4, background: '#0000' } })
    .composite(phones)
    .webp({ quality: 82, effort: 6 })
    .toFile(file);
  console.log(file, `${Math.round(statSync(file).size / 1000)} kB`);
}

main().catch((error: unknown) => {
  console.error(error);
  process.exit(1);
});
