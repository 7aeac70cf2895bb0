import type { Page } from 'playwright-core';

import type { OpenedApp } from './openApp';

/*
 * What people find on a screen. The navigators keep the screens beneath, so the last one counts.
 */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).last();
export const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();

export const sees = (page: Page, text: string | RegExp) =>
  page.getByText(text).last().waitFor({ timeout: 15_000 });

/** Until the loading screen has given way. */
export const shown = (page: Page) =>
  page.getByRole('tab').last().click({ trial: true, timeout: 40_000 });

/** How often the app has called one page of the park. */
export const countRequests = ({ park }: Pick<OpenedApp, 'park'>, page: string) =>
  park.log.filter(({ path }) => path.endsWith(page)).length;

/** Opens the link of the newest mail, as from another program. */
export async function followMail({ page, park }: OpenedApp) {
  const { pathname, search } = new URL(park.mails.all()[0]!.link);
  await page.goto(new URL(pathname + search, page.url()).href);
}
