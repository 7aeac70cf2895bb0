import type { Speech } from './speech.types';

export const speech: Speech = {
  say: () => {},
  sayOpened: () => {},
  liveText: { 'aria-live': 'polite' },
};
