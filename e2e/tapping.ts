import type { Locator, Page } from 'playwright-core';

/** How long a visitor looks at a screen before the next tap, and again while it is busy. */
const LOOKS_MS = 450;

/** Taps a point of an element as a finger does: the topmost element there gets the touch. */
export async function tapAt(page: Page, target: Locator, x = 0.5, y = 0.5, times = 1) {
  await target.waitFor({ timeout: 20_000 });
  const busy = page.getByLabel(/^(Henter|Loading) …$/).filter({ visible: true });
  do await page.waitForTimeout(LOOKS_MS);
  while (await busy.count());
  await target.scrollIntoViewIfNeeded();
  const box = await target.boundingBox();
  if (!box) throw new Error('It is not on the screen');
  for (let tap = 0; tap < times; tap += 1) {
    if (tap > 0) await page.waitForTimeout(80);
    await page.touchscreen.tap(box.x + box.width * x, box.y + box.height * y);
  }
}

const escape = (words: string) => words.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** Whether a tap on the middle of an element reaches it. Carousels keep copies outside the screen. */
const canBeTapped = (target: Locator) =>
  target.evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const hit = document.elementFromPoint(x + width / 2, y + height / 2);
    return hit !== null && (element.contains(hit) || hit.contains(element));
  });

/** Finds a text, or a control with this name, on the top screen. */
async function find(page: Page, words: string | RegExp) {
  // Ignores the case, because many texts are shown in capitals.
  const name = typeof words === 'string' ? new RegExp(`^${escape(words)}$`, 'i') : words;
  const found = page.getByText(name).or(page.getByLabel(name)).filter({ visible: true });
  await found.last().waitFor({ timeout: 20_000 });
  for (const one of (await found.all()).reverse()) if (await canBeTapped(one)) return one;
  return found.last();
}

/** Taps the middle of a text, or of a control with this name. */
export const tap = async (page: Page, words: string | RegExp, times = 1) =>
  tapAt(page, await find(page, words), 0.5, 0.5, times);
