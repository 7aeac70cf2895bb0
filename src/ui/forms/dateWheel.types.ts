import type { ComponentType } from 'react';

/** Selects a day. Days after `latest` cannot be selected. */
export type DateWheel = ComponentType<{
  date: Date;
  latest: Date;
  /** "da_DK" */
  locale: string;
  width: number;
  error?: boolean;
  /** Read aloud by screen readers. */
  name?: string;
  onChange: (date: Date) => void;
}>;
