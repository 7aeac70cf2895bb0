import type { BackButton } from './backButton.types';

const listeners: (() => boolean)[] = [];

/** Each history entry of the app has its number as state. */
const numberOfEntry = () => Number(globalThis.history.state ?? 0);
let current = 0;

const addEntry = () => {
  current = numberOfEntry() + 1;
  globalThis.history.pushState(current, '');
};

/** No screen opens sooner after another one, in ms. Safari allows 100 new entries in 30 s. */
const MIN_PAUSE = 300;
let lastTap = -MIN_PAUSE;

/**
 * Adds a history entry for the same page at each tap, because a tap may open a screen that the back
 * button must close. Safari and Firefox pass over entries that are added at any other time.
 */
function onTap({ timeStamp }: Event) {
  if (timeStamp - lastTap < MIN_PAUSE) return;
  lastTap = timeStamp;
  addEntry();
}

const onKey = (event: KeyboardEvent) => event.key === 'Enter' && onTap(event);

function onPopState() {
  const isForward = numberOfEntry() > current;
  current = numberOfEntry();
  if (isForward) return;
  // Where the browser allows it, the back button does not leave the app.
  if (current === 0) addEntry();
  [...listeners].reverse().some((onPress) => onPress());
}

export const backButton: BackButton = {
  isOnlyForApp: false,
  listen: (onPress) => {
    if (listeners.push(onPress) === 1) {
      current = numberOfEntry();
      globalThis.addEventListener('pointerup', onTap, true);
      globalThis.addEventListener('keydown', onKey, true);
      globalThis.addEventListener('popstate', onPopState);
    }
    const remove = () => {
      listeners.splice(listeners.indexOf(onPress), 1);
      if (listeners.length) return;
      globalThis.removeEventListener('pointerup', onTap, true);
      globalThis.removeEventListener('keydown', onKey, true);
      globalThis.removeEventListener('popstate', onPopState);
    };
    return { remove };
  },
};
