import { useEffect, useRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

import type {
  CloseByEscape,
  PressButtonByKey,
  ReturnToButton,
  UseDialogFocus,
  UseOutOfReach,
  UseScreenFocus,
} from './keyboardAccess.types';

// On phones the screen reader does most of this itself.

/** The button that was pressed last by the screen reader of an iPhone, until another screen covers it. */
let pressed: View | undefined;

/**
 * Without `onAccessibilityTap`, the double tap of an iPhone's screen reader touches the middle of the
 * button, where another one may cover it. Android ignores this prop and sends a click.
 */
export const pressButtonByKey: PressButtonByKey = ({ disabled, onPress }) => ({
  onAccessibilityTap:
    disabled || !onPress
      ? undefined
      : (event: { currentTarget: View }) => {
          pressed = event.currentTarget;
          onPress(event);
        },
});

/** An iPhone's screen reader goes to whatever covers the app. On Android it stays where it is. */
export const returnToButton: ReturnToButton = () => {
  if (pressed) AccessibilityInfo.sendAccessibilityEvent(pressed, 'focus');
};

export const useOutOfReach: UseOutOfReach = (_, isAway) => {
  useEffect(() => {
    if (isAway) pressed = undefined;
  }, [isAway]);
  return { 'aria-hidden': isAway };
};

/** The phone does this. */
export const useScreenFocus: UseScreenFocus = () => {};

export const closeByEscape: CloseByEscape = {};

/** `aria-modal` is enough. */
export const useDialogFocus: UseDialogFocus = () => useRef(null);
