import type { ComponentType } from 'react';

/**
 * Selects a day and a quarter of an hour. All dates here carry local time in their UTC fields.
 */
export type DateTimeWheel = ComponentType<{
  date: Date;
  earliest: Date;
  latest: Date;
  /**
   * A browser offers the hours from `first` up to, but not including, `last`. Wheels turn freely.
   */
  hours: readonly [first: number, last: number];
  /** "da_DK" */
  locale: string;
  width: number;
  /** Read aloud by screen readers. */
  name?: string;
  onChange: (date: Date) => void;
}>;
