import type { Locator, Page } from 'playwright-core';

import type { OpenedApp } from './openApp';

/*
 * Finds elements on the top screen. Covered screens stay in the page, so the last match is used.
 */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last();
export const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();

export const sees = (page: Page, text: string | RegExp) =>
  page.getByText(text).last().waitFor({ timeout: 15_000 });

/** Waits until a touch reaches the element. A screen ignores touches right after it has opened. */
export const takesTouches = (target: Locator) => target.click({ trial: true });

/** The same for a web page inside the app: the browser library does not see what covers a frame. */
export const frameTakesTouches = (page: Page) => page.locator('iframe').hover();

/** Waits until the loading screen is gone. */
export const shown = (page: Page) =>
  page.getByRole('tab').last().click({ trial: true, timeout: 40_000 });

/** Opens a link such as "app:502" in the running app. */
export const openLink = (page: Page, link: string) =>
  page.evaluate(`velora.openLink(${JSON.stringify(link)})`);

/** The number of requests to an endpoint of the park server. */
export const countRequests = ({ park }: Pick<OpenedApp, 'park'>, page: string) =>
  park.log.filter(({ path }) => path.endsWith(page)).length;

/** Opens the link in the newest email. */
export async function followMail({ page, park }: OpenedApp) {
  const { pathname, search } = new URL(park.mails.all()[0]!.link);
  await page.goto(new URL(pathname + search, page.url()).href);
}
