import type { Locator, Page } from 'playwright-core';

import { standsStill, takesTouches } from './onPage';

const escape = (words: string) => words.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Finds a text, or a control with this name, on the top screen. */
async function find(page: Page, words: string | RegExp) {
  // Ignores the case, because many texts are shown in capitals.
  const name = typeof words === 'string' ? new RegExp(`^${escape(words)}$`, 'i') : words;
  const found = page.getByText(name).or(page.getByLabel(name)).filter({ visible: true });
  await found.last().waitFor({ timeout: 20_000 });
  // Carousels keep copies to the left and right of the screen.
  const index = await found.evaluateAll((all) =>
    all.findLastIndex((element) => {
      const { x, width } = element.getBoundingClientRect();
      return x + width / 2 > 0 && x + width / 2 < innerWidth;
    }),
  );
  return found.nth(index);
}

/** Taps the middle of a text, or of a control with this name. */
export const tap = async (page: Page, words: string | RegExp) => (await find(page, words)).tap();

/** Taps quickly, wherever the later taps land. */
export async function tapRepeatedly(page: Page, words: string | RegExp, times = 2) {
  const target = await find(page, words);
  await takesTouches(target);
  const { x, y, width, height } = (await target.boundingBox())!;
  for (let count = 0; count < times; count += 1) {
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    await page.waitForTimeout(80);
  }
}

/** Swipes sideways from the middle of an element, once it stands still and takes touches. */
export async function swipe(target: Locator, distance: number) {
  const { mouse } = target.page();
  // The knob of a swipe first shows how to swipe.
  await standsStill(target);
  await takesTouches(target);
  const { x, y, width, height } = (await target.boundingBox())!;
  await mouse.move(x + width / 2, y + height / 2);
  await mouse.down();
  await mouse.move(x + width / 2 + distance, y + height / 2, { steps: 8 });
  await mouse.up();
}
