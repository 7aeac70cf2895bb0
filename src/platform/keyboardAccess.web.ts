import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

import type {
  CloseByEscape,
  PressButtonByKey,
  ReturnToButton,
  UseDialogFocus,
  UseOutOfReach,
  UseScreenFocus,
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

export const useOutOfReach: UseOutOfReach = (view, isAway) => {
  useLayoutEffect(() => {
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.inert = isAway;
  }, [view, isAway]);
  return { 'aria-hidden': isAway };
};

/** In a browser, the busy overlay does not take the focus. */
export const returnToButton: ReturnToButton = () => {};

/** What `focus` has given the focus last, and when. */
let moved: { to?: HTMLElement; at: number } = { at: 0 };

function focus(element: unknown) {
  if (!(element instanceof HTMLElement)) return;
  moved = { to: element, at: Date.now() };
  element.focus({ preventScroll: true });
}

const IGNORE_KEYS_MS = 300;
/** What had the focus when the key was pressed that may still be held down. */
let pressed: EventTarget | null = null;
let isEscape = false;

/**
 * The key that closes a screen or an alert may be held down or pressed twice. It must not press what
 * gets the focus next, such as the button that has opened that screen.
 */
function ignoreSecondPress(event: KeyboardEvent) {
  const { key, repeat, target } = event;
  isEscape = key === 'Escape';
  if (key !== 'Enter' && key !== ' ') return;
  const isTooEarly = target === moved.to && Date.now() - moved.at < IGNORE_KEYS_MS;
  if (!repeat) pressed = isTooEarly ? null : target;
  if (target === pressed) return;
  event.preventDefault();
  event.stopPropagation();
}
document.addEventListener('keydown', ignoreSecondPress, true);

/**
 * Whether the last button was pressed by a key or a screen reader. Escape does not count: who uses a
 * mouse may press it, too.
 */
let isByKey = false;
const onClick = ({ detail }: MouseEvent) => (isByKey = detail === 0 && (isByKey || !isEscape));
document.addEventListener('click', onClick, true);

/** Browsers take the focus from a covered screen only a moment after it has become `inert`. */
const isLost = (element: Element | null) =>
  !element || element === document.body || element.closest('[inert]') !== null;

function tryFocus(element: Element | null) {
  // A text field would open the keyboard of a phone.
  if (!(element instanceof HTMLElement) || isLost(element) || element.matches('input, textarea'))
    return false;
  // Makes a heading focusable.
  if (element.tabIndex < 0) element.tabIndex = -1;
  focus(element);
  return document.activeElement === element;
}

/** Without those that are a part of a button. */
const HEADINGS = 'h1:not(button *, [tabindex="0"] *)';
const LOOK_AGAIN_MS = 100;
const MAX_LOOKS = 100;

export const useScreenFocus: UseScreenFocus = (screen, isInFront) => {
  const before = useRef<Element>(null);
  useLayoutEffect(() => {
    const element: unknown = screen.current;
    if (!isInFront || !(element instanceof HTMLElement)) return;
    let looks = 0;
    // Dialogs and fields take the focus before the first look. The heading may appear later.
    const timer = setInterval(() => {
      looks += 1;
      // For others, the space bar must scroll the page instead of pressing that button again.
      const last = isByKey ? before.current : null;
      const isDone =
        !isLost(document.activeElement) ||
        [last, ...Array.from(element.querySelectorAll(HEADINGS))].some(tryFocus);
      if (isDone || looks === MAX_LOOKS) clearInterval(timer);
    }, LOOK_AGAIN_MS);
    return () => {
      clearInterval(timer);
      before.current = document.activeElement;
    };
  }, [screen, isInFront]);
};

export const closeByEscape: CloseByEscape = { 'aria-keyshortcuts': 'Escape' };

export const useDialogFocus: UseDialogFocus = () => {
  const dialog = useRef<View>(null);
  useEffect(() => {
    const before = document.activeElement;
    focus(dialog.current);
    return () => {
      // Only if no other element has taken the focus. After a press with the mouse, a button does not
      // get it back, because it would show an outline.
      const mayReturn = isByKey || before?.matches('input, textarea');
      if (mayReturn && document.activeElement === document.body) focus(before);
    };
  }, []);
  return dialog;
};
