import { idle } from '@/platform/idle';

import { fonts, pictures } from './look';
import type { Fetch } from './look.types';

/**
 * Fetches what the screens will need, so that they open complete. One thing after the other: a
 * screen that the visitor opens meanwhile does not have to wait.
 */
export async function fetchAhead(screens: readonly Fetch[]) {
  // The screens of the tabs are last in the list, and visitors open them first.
  for (const fetch of [...fonts(), ...[...screens].reverse(), ...pictures()]) {
    await idle();
    // If it fails, the screen that needs it tries again.
    await fetch().catch(() => {});
  }
}
