import { lazyOptional } from '@/ui/layout/lazyOptional';

const RETRY_PAUSE_MS = 3000;
const pause = () =>
  new Promise<undefined>((resolve) => setTimeout(() => resolve(undefined), RETRY_PAUSE_MS));

/** Tries until the floating basket has loaded: without it users cannot pay. */
async function load() {
  while (true) {
    const part = await import('./FloatingBasket').catch(pause);
    if (part) return part.FloatingBasket;
  }
}

/** The floating basket, loaded when the shop is first opened. */
export const FloatingBasketPlace = lazyOptional(load);
