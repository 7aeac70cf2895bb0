const FORGETS_AFTER = 60_000;

/** One memory for all scanners: a code does not count again on the next screen. */
let last = { code: '', time: Date.now() };

/** The code in view, when it is the only one there and has not just been taken. */
export function takeCode(codes: readonly string[]): string | undefined {
  const [code] = codes;
  if (code === undefined || codes.length > 1) return undefined;
  const now = Date.now();
  if (code === last.code && now - last.time <= FORGETS_AFTER) return undefined;
  last = { code, time: now };
  return code;
}

/** The last code may be taken again at once: it came to nothing, and not through its own fault. */
export const forgetCode = () => {
  last = { code: '', time: 0 };
};
