/** The busy overlay appears after a while, so that short work does not flicker. */
export const OVERLAY_DELAY_MS = 250;
export const OVERLAY_FADE_MS = 200;
export const OVERLAY_SHOWN_MS = OVERLAY_DELAY_MS + OVERLAY_FADE_MS;
