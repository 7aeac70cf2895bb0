import { useRef } from 'react';

import type {
  CloseByEscape,
  PressButtonByKey,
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

/** `aria-hidden` is enough. */
export const useOutOfReach: UseOutOfReach = () => {};

/** The phone does this. */
export const useScreenFocus: UseScreenFocus = () => {};

export const closeByEscape: CloseByEscape = {};

/** `aria-modal` is enough. */
export const useDialogFocus: UseDialogFocus = () => useRef(null);
