import type { Speech } from './speech.types';

export const speech: Speech = { say: () => {}, liveText: { 'aria-live': 'polite' } };
