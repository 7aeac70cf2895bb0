import { act } from '@testing-library/react';

/** Lets the tests of a file control the clock, and hides what the app logs. */
export function holdClock(options?: Parameters<typeof jest.useFakeTimers>[0]) {
  beforeEach(() => {
    jest.useFakeTimers(options);
    for (const name of ['log', 'warn'] as const) jest.spyOn(console, name).mockImplementation();
  });
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });
}

/** Moves the test clock forward and lets React render the result. */
export const advanceClock = (milliseconds = 5000) =>
  act(() => jest.advanceTimersByTimeAsync(milliseconds));
