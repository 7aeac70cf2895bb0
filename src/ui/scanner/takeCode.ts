import { perRun } from '@/platform/perRun';

const REPEAT_AFTER_MS = 60_000;

/** Shared by all scanners, so that the next screen does not take the same code again. */
const thisRun = perRun(() => ({ last: { code: '', time: Date.now() } }));

/** Returns the code in view, if there is only one and it has not just been taken. */
export function takeCode(codes: readonly string[]): string | undefined {
  const [code] = codes;
  if (code === undefined || codes.length > 1) return undefined;
  const now = Date.now();
  const { last } = thisRun();
  if (code === last.code && now - last.time <= REPEAT_AFTER_MS) return undefined;
  thisRun().last = { code, time: now };
  return code;
}

/**
 * Lets the last code be scanned again at once, after it failed for a reason such as a lost
 * connection.
 */
export const forgetCode = () => {
  thisRun().last = { code: '', time: 0 };
};
