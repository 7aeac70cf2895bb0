/** The height of the tab bar's row; scrolling screens inside the tabs end with this much room. */
export const TAB_NAVIGATION_HEIGHT = 70;
