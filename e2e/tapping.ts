import type { Locator, Page } from 'playwright-core';

/** As long as a visitor looks at a new screen before the next tap. */
const LOOKS_MS = 450;

/** Taps a spot of something on the screen as a finger does: whatever lies there takes the touch. */
export async function tapAt(page: Page, target: Locator, x = 0.5, y = 0.5, times = 1) {
  const box = await target.boundingBox();
  if (!box) throw new Error('It is not on the screen');
  for (let tap = 0; tap < times; tap += 1) {
    if (tap > 0) await page.waitForTimeout(80);
    await page.touchscreen.tap(box.x + box.width * x, box.y + box.height * y);
  }
}

/** Looks for words, or for a control that has only a name, scrolls there and taps the middle. */
export async function tap(page: Page, words: string | RegExp, times = 1) {
  const exact = typeof words === 'string';
  const target = page
    .getByText(words, { exact })
    .or(page.getByLabel(words, { exact }))
    .filter({ visible: true })
    .last();
  await target.waitFor({ timeout: 20_000 });
  await page.waitForTimeout(LOOKS_MS);
  await target.scrollIntoViewIfNeeded();
  await tapAt(page, target, 0.5, 0.5, times);
}
