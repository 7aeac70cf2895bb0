import type { OpenedApp, OpenOptions } from './openApp';

/** What a browser test works with. Every app that it opens has a phone and a park of its own. */
export type AppTools = {
  open: (options?: Partial<OpenOptions>) => Promise<OpenedApp>;
};

export type AppTest = { name: string; run: (tools: AppTools) => Promise<void> };

export const appTests: AppTest[] = [];

/** A browser test; `e2e/run.ts` runs all of them. */
export const appTest = (name: string, run: AppTest['run']) => void appTests.push({ name, run });

/** Tries a check again until it holds: for what the page does a little later. */
export async function eventually(check: () => void | Promise<void>, patience = 10_000) {
  const end = Date.now() + patience;
  for (;;) {
    try {
      return await check();
    } catch (error) {
      if (Date.now() > end) throw error;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
}
