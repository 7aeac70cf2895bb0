import { useRef } from 'react';

import type {
  IsFocusByKey,
  PressButtonByKey,
  PressByKey,
  SwipeByKey,
  UseDialogFocus,
  UseOutOfReach,
  UseScreenFocus,
} from './keyboardAccess.types';

// On phones the screen reader does most of this itself.

/**
 * Without `onAccessibilityTap`, the double tap of an iPhone's screen reader touches the middle of the
 * button, where another one may cover it. Android ignores this prop and sends a click.
 */
export const pressButtonByKey: PressButtonByKey = ({ disabled, onPress }) => ({
  onAccessibilityTap: disabled ? undefined : onPress,
});

export const pressByKey: PressByKey = () => ({});

/** A screen reader's double tap is "activate" on Android and `onAccessibilityTap` on iPhones. */
export const swipeByKey: SwipeByKey = (complete) => ({
  accessible: true,
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: complete,
  onAccessibilityTap: complete,
});

/** On phones a touch does not move the focus. */
export const isFocusByKey: IsFocusByKey = () => true;

/** `aria-hidden` is enough. */
export const useOutOfReach: UseOutOfReach = () => {};

/** The phone does this. */
export const useScreenFocus: UseScreenFocus = () => {};

/** `aria-modal` is enough. */
export const useDialogFocus: UseDialogFocus = () => useRef(null);
