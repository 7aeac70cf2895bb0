/** The height of the tab bar. Scrolling screens inside the tabs end with this much space. */
export const TAB_NAVIGATION_HEIGHT = 70;
