import type { PressByKey } from './pressByKey.types';

export const pressByKey: PressByKey = (press) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Enter') press();
  },
});
