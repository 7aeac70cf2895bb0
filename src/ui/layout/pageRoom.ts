import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MIN_TAB_INSET, TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

/**
 * What covers the top of a screen: a transparent header with a round button, only the status bar,
 * or nothing inside a sheet that starts lower.
 */
export type PageHeader = 'floating' | 'none' | 'sheet';

const belowStatusBar = { floating: 60, none: 20 };
const IN_SHEET = 30;
const ABOVE_SCREEN_EDGE = 24;

const useIsInTab = () => useContext(BottomTabBarHeightContext) !== undefined;

/** The height of the tab bar below a screen; 0 for a screen that covers it. */
export function useTabBarHeight() {
  const { bottom } = useSafeAreaInsets();
  return useIsInTab() ? TAB_NAVIGATION_HEIGHT + Math.max(bottom, MIN_TAB_INSET) : 0;
}

/**
 * Space above and below a screen's content, so that the phone's bars, the header and the raised
 * home button of the tab bar cover nothing. `Page` uses it; lists add it to their content.
 */
export function usePageRoom(header: PageHeader = 'none') {
  const { top, bottom } = useSafeAreaInsets();
  const isInTab = useIsInTab();
  return useMemo(
    () => ({
      paddingTop: header === 'sheet' ? IN_SHEET : top + belowStatusBar[header],
      paddingBottom: isInTab ? TAB_NAVIGATION_HEIGHT : bottom + ABOVE_SCREEN_EDGE,
    }),
    [top, bottom, header, isInTab],
  );
}
