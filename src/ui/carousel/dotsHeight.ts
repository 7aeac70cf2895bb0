/**
 * Height in points of the dots at the lower edge of a `PagesSheet`, above the safe area. The texts of
 * a ticket end there, so that the dots do not cover them.
 */
export const DOTS_HEIGHT = 30;
