import type { BackButton } from './backButton.types';

const listeners: (() => boolean)[] = [];

/** Each history entry of the app has its number as state. */
const numberOfEntry = () => Number(globalThis.history.state ?? 0);
let current = 0;

const addEntry = () => {
  current = numberOfEntry() + 1;
  globalThis.history.pushState(current, '');
};

/** No screen opens sooner after another one, in ms. One press can cause several events. */
const MIN_PAUSE = 300;
let lastTap = -MIN_PAUSE;
/** Browsers keep 50 entries for each tab, also those of the pages that the visitor saw before. */
const MAX_ENTRIES = 10;

/**
 * Adds a history entry for the same page at each tap, because a tap may open a screen that the back
 * button must close. Safari and Firefox pass over entries that are added at any other time.
 */
function onTap({ timeStamp }: Event) {
  if (timeStamp - lastTap < MIN_PAUSE || current >= MAX_ENTRIES) return;
  lastTap = timeStamp;
  addEntry();
}

/** The other buttons of a mouse open no screen, and one of them is a back button. */
const onPointer = (event: PointerEvent) => event.button === 0 && onTap(event);
const onKey = (event: KeyboardEvent) => event.key === 'Enter' && onTap(event);
/** The space bar and screen readers cause a click without a pointer. */
const onClick = (event: MouseEvent) => event.detail === 0 && onTap(event);

function onPopState() {
  const isForward = numberOfEntry() > current;
  current = numberOfEntry();
  if (isForward) return;
  const isHandled = [...listeners].reverse().some((onPress) => onPress());
  if (isHandled) {
    // Where the browser allows it, the next press does not leave the app.
    if (current === 0) addEntry();
  } else if (current > 0) {
    // There was nothing to close. From the app's first entry, the next press leaves the app.
    globalThis.history.go(-current);
    // The jump must not count as a press.
    current = -1;
  }
}

export const backButton: BackButton = {
  isOnlyForApp: false,
  listen: (onPress) => {
    if (listeners.push(onPress) === 1) {
      current = numberOfEntry();
      globalThis.addEventListener('pointerup', onPointer, true);
      globalThis.addEventListener('keydown', onKey, true);
      globalThis.addEventListener('click', onClick, true);
      globalThis.addEventListener('popstate', onPopState);
    }
    const remove = () => {
      listeners.splice(listeners.indexOf(onPress), 1);
      if (listeners.length) return;
      globalThis.removeEventListener('pointerup', onPointer, true);
      globalThis.removeEventListener('keydown', onKey, true);
      globalThis.removeEventListener('click', onClick, true);
      globalThis.removeEventListener('popstate', onPopState);
    };
    return { remove };
  },
};
