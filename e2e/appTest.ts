import type { OpenedApp, OpenOptions } from './openApp';

/** The tools of a browser test. Every opened app has a separate browser context and park server. */
export type AppTools = {
  open: (options?: Partial<OpenOptions>) => Promise<OpenedApp>;
};

export type AppTest = { name: string; run: (tools: AppTools) => Promise<void> };

export const appTests: AppTest[] = [];

/** A browser test; `e2e/run.ts` runs all of them. */
export const appTest = (name: string, run: AppTest['run']) => void appTests.push({ name, run });

/** Repeats a check until it passes or the time is over. */
export async function eventually(check: () => void | Promise<void>, timeoutMs = 10_000) {
  const end = Date.now() + timeoutMs;
  for (;;) {
    try {
      return await check();
    } catch (error) {
      if (Date.now() > end) throw error;
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
}
