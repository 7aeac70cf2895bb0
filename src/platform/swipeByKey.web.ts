import type { SwipeByKey } from './swipeByKey.types';

export const swipeByKey: SwipeByKey = (complete) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    complete();
  },
  // A screen reader's click comes from no mouse; that of a mouse is the touch by accident.
  onClick: ({ detail }: MouseEvent) => {
    if (detail === 0) complete();
  },
});
