import { act } from '@testing-library/react';

type LogKind = 'log' | 'warn' | 'error';

/** Hides what the app logs during the tests of a file. */
export const hideLogs = (...kinds: LogKind[]) =>
  beforeEach(() => {
    for (const kind of kinds) jest.spyOn(console, kind).mockImplementation();
  });

/** Lets the tests of a file control the clock, and hides what the app logs. */
export function holdClock(options?: Parameters<typeof jest.useFakeTimers>[0]) {
  hideLogs('log', 'warn');
  beforeEach(() => void jest.useFakeTimers(options));
  afterEach(() => void jest.useRealTimers());
}

/**
 * Moves the test clock forward and lets React render the result. A screen that opens for the first time
 * appears only at the end, so its own timers need a second call.
 */
export const advanceClock = (milliseconds = 5000) =>
  act(() => jest.advanceTimersByTimeAsync(milliseconds));
