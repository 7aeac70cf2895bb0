import type { Locator, Page } from 'playwright-core';

import { leadsToApp } from '../park-server/mails';

import type { OpenedApp } from './openApp';

/*
 * Finds elements on the top screen. Covered screens stay in the page, so the last match is used.
 */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last();
export const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();

export const sees = (page: Page, text: string | RegExp) =>
  page.getByText(text).last().waitFor({ timeout: 15_000 });

/**
 * Waits until the element stands still and a touch on its middle reaches it: a screen ignores touches
 * right after it has opened. `click({ trial: true })` would scroll the screen while it waits.
 */
export const takesTouches = (target: Locator) =>
  target.evaluate(async (element) => {
    let last: DOMRect | undefined;
    for (;;) {
      const now = element.getBoundingClientRect();
      const hit = document.elementFromPoint(now.x + now.width / 2, now.y + now.height / 2);
      const isHit = element.contains(hit) || hit?.contains(element);
      if (isHit && now.x === last?.x && now.y === last.y) return;
      last = now;
      await new Promise(requestAnimationFrame);
    }
  });

/** Waits until the element has not moved for half a second, for example after an animation. */
export const standsStill = (target: Locator) =>
  target.evaluate(async (element) => {
    let last: DOMRect | undefined;
    for (let since = performance.now(); performance.now() - since < 500; ) {
      const now = element.getBoundingClientRect();
      if (now.x !== last?.x || now.y !== last.y) since = performance.now();
      last = now;
      await new Promise(requestAnimationFrame);
    }
  });

/** Waits until the loading screen is gone. */
export const shown = (page: Page) =>
  page.getByRole('tab').last().click({ trial: true, timeout: 40_000 });

/** Opens a link such as "app:502" in the running app. */
export const openLink = (page: Page, link: string) =>
  page.evaluate(`velora.openLink(${JSON.stringify(link)})`);

/** Simulates that the visitor switches to another app or returns. */
export const setVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate(`Object.defineProperty(document, 'visibilityState', { value: '${state}', configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));`);

/** The number of requests to an endpoint of the park server. */
export const countRequests = ({ park }: Pick<OpenedApp, 'park'>, page: string) =>
  park.log.filter(({ path }) => path.endsWith(page)).length;

/** Opens the link in the newest email that leads to the app. */
export async function followMail({ page, park }: OpenedApp) {
  const { pathname, search } = new URL(park.mails.all().find(leadsToApp)!.link);
  await page.goto(new URL(pathname + search, page.url()).href);
}
