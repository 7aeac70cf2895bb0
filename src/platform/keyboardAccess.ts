import { useRef } from 'react';

import type {
  IsFocusByKey,
  PressByKey,
  SwipeByKey,
  UseDialogFocus,
  UseOutOfReach,
} from './keyboardAccess.types';

// On phones the screen reader does most of this itself.

export const pressByKey: PressByKey = () => ({});

/** With a screen reader, a double tap triggers "activate". */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: complete,
});

/** On phones a touch does not move the focus. */
export const isFocusByKey: IsFocusByKey = () => true;

/** `aria-hidden` is enough. */
export const useOutOfReach: UseOutOfReach = () => {};

/** `aria-modal` is enough. */
export const useDialogFocus: UseDialogFocus = () => useRef(null);
