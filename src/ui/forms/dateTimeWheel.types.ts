import type { ComponentType } from 'react';

/**
 * Chooses a day and a quarter of an hour on a clock of its own: every date here shows that clock in
 * its UTC fields.
 */
export type DateTimeWheel = ComponentType<{
  date: Date;
  earliest: Date;
  latest: Date;
  /** A browser offers the hours of the day from the first to before the last; wheels turn freely. */
  hours: readonly [first: number, last: number];
  /** "da_DK" */
  locale: string;
  width: number;
  /** What a screen reader says. */
  name?: string;
  onChange: (date: Date) => void;
}>;
