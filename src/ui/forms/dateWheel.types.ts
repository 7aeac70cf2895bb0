import type { ComponentType } from 'react';

/** Chooses a day; days after `latest` are not on offer. */
export type DateWheel = ComponentType<{
  date: Date;
  latest: Date;
  /** "da_DK" */
  locale: string;
  width: number;
  error?: boolean;
  /** What a screen reader says. */
  name?: string;
  onChange: (date: Date) => void;
}>;
