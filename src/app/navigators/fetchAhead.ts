import { idle } from '@/platform/idle';

import { fonts, pictures } from './look';
import type { Fetch } from './look.types';

/** Takes from both lists in turn, so that both end at the same time. */
const merge = (...lists: Fetch[][]) =>
  lists
    .flatMap((list) => list.map((fetch, index) => ({ fetch, at: index / list.length })))
    .sort((a, b) => a.at - b.at)
    .map(({ fetch }) => fetch);

/**
 * Fetches what the screens will need, so that they open complete. One thing after the other: a
 * screen that the visitor opens meanwhile does not have to wait.
 */
export async function fetchAhead(screens: readonly Fetch[]) {
  // Visitors open the last ones first: the screens of the tabs, the login and the checkout.
  for (const fetch of [...fonts(), ...merge([...screens].reverse(), pictures())]) {
    await idle();
    // If it fails, the screen that needs it tries again.
    await fetch().catch(() => {});
  }
}
