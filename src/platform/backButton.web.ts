import type { BackButton } from './backButton.types';

const listeners: (() => boolean)[] = [];

/** Adds a history entry for the same page, so that the back button does not leave the app. */
const keepPage = () => globalThis.history.pushState(null, '');

function onPopState() {
  keepPage();
  [...listeners].reverse().some((onPress) => onPress());
}

export const backButton: BackButton = {
  listen: (onPress) => {
    if (listeners.push(onPress) === 1) {
      keepPage();
      globalThis.addEventListener('popstate', onPopState);
    }
    const remove = () => {
      listeners.splice(listeners.indexOf(onPress), 1);
      if (!listeners.length) globalThis.removeEventListener('popstate', onPopState);
    };
    return { remove };
  },
};
