/** The height of the tab bar. Scrolling screens inside the tabs end with this much space. */
export const TAB_NAVIGATION_HEIGHT = 70;
/** Keeps the labels away from the edge of phones without a system bar there, in points. */
export const MIN_TAB_INSET = 6;
/** How far the round part in the middle rises above the tab bar. */
export const TAB_OVAL_HEIGHT = 22;
