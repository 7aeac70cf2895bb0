import type { Splash } from './splash.types';

/** The splash screen is in public/index.html. */
export const splash: Splash = {
  hide: () => {
    const drawn = document.getElementById('splash');
    if (!drawn) return;
    drawn.style.opacity = '0';
    setTimeout(() => drawn.remove(), 300);
  },
};
