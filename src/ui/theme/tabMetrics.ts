/** The height of the tab bar. Scrolling screens inside the tabs end with this much space. */
export const TAB_NAVIGATION_HEIGHT = 70;
/** How far the round part in the middle rises above the tab bar. */
export const TAB_OVAL_HEIGHT = 22;
