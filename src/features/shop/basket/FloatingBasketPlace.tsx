import { lazyOptional } from '@/ui/layout/lazyOptional';

const RETRY_AFTER = 3000;
const pause = () =>
  new Promise<undefined>((resolve) => setTimeout(() => resolve(undefined), RETRY_AFTER));

/** Without this part nobody could pay: it is asked for until it comes. */
async function load() {
  while (true) {
    const part = await import('./FloatingBasket').catch(pause);
    if (part) return part.FloatingBasket;
  }
}

/** The place of the basket over all screens of the shop. */
export const FloatingBasketPlace = lazyOptional(load);
