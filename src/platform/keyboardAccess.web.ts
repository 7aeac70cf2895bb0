import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import type {
  IsFocusByKey,
  PressButtonByKey,
  PressByKey,
  SwipeByKey,
  UseDialogFocus,
  UseOutOfReach,
} from './keyboardAccess.types';

/** The keys for which react-native-web does nothing: Enter on links, the space bar on all others. */
function pressLikeBrowser(event: KeyboardEvent) {
  const { key, target, currentTarget } = event;
  // Browsers press buttons themselves, and keys in a field inside the element belong to the field.
  if (!(currentTarget instanceof HTMLDivElement) || target !== currentTarget) return;
  if (key !== (currentTarget.getAttribute('role') === 'link' ? 'Enter' : ' ')) return;
  event.preventDefault();
  if (!event.repeat) currentTarget.click();
}

export const pressButtonByKey: PressButtonByKey = () => ({ onKeyDown: pressLikeBrowser });

export const pressByKey: PressByKey = (press) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key === 'Enter' && !event.repeat) press();
  },
});

export const swipeByKey: SwipeByKey = (complete) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    complete();
  },
  // Accepts clicks of screen readers (`detail` 0), but not accidental clicks of a mouse or finger.
  onClick: ({ detail }: MouseEvent) => {
    if (detail === 0) complete();
  },
});

export const isFocusByKey: IsFocusByKey = ({ target }) =>
  target instanceof HTMLElement && target.matches(':focus-visible');

export const useOutOfReach: UseOutOfReach = (view, isAway) =>
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.inert = isAway;
  }, [view, isAway]);

const focus = (element: unknown) =>
  element instanceof HTMLElement && element.focus({ preventScroll: true });

export const useDialogFocus: UseDialogFocus = () => {
  const dialog = useRef<View>(null);
  useEffect(() => {
    const before = document.activeElement;
    focus(dialog.current);
    return () => {
      // Only if no other element has taken the focus.
      if (document.activeElement === document.body) focus(before);
    };
  }, []);
  return dialog;
};
