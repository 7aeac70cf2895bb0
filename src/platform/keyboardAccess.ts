import { useRef } from 'react';

import type {
  IsFocusByKey,
  PressByKey,
  SwipeByKey,
  UseDialogFocus,
  UseOutOfReach,
} from './keyboardAccess.types';

// The phone's screen reader does most of this itself.

export const pressByKey: PressByKey = () => ({});

/** Screen readers offer "activate" on a double tap. */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: complete,
});

/** A touch moves no focus. */
export const isFocusByKey: IsFocusByKey = () => true;

/** `aria-hidden` is enough. */
export const useOutOfReach: UseOutOfReach = () => {};

/** `aria-modal` is enough. */
export const useDialogFocus: UseDialogFocus = () => useRef(null);
