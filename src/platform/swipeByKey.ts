import type { SwipeByKey } from './swipeByKey.types';

/** Screen readers offer "activate" on a double tap. */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: complete,
});
