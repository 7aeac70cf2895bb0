import { createContext, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { getDeviceHeight } from '@/core/config/buildConfig';
import { TAB_NAVIGATION_HEIGHT } from '@/ui/theme/tabMetrics';

/** The lowest height. On a small phone it is higher, so that the title is above the tab bar. */
const lowest = (percent: number, minHeight: number) => {
  const room = getDeviceHeight() - TAB_NAVIGATION_HEIGHT;
  return `${Math.max(percent, Math.round((100 * minHeight) / room))}%`;
};

/** The heights at which the sheet stops, from lowest to full screen. */
export const SNAP_POINTS = [lowest(12, 93), '50%', '100%'];
/** The same for the map of a single page. */
export const SNAP_POINTS_PAGE = [lowest(13.5, 104), '50%', '100%'];

export type SheetPlace = {
  /** The index of the snap point: 0, 1 or 2; a fraction while moving. */
  index: SharedValue<number>;
  /** Distance from the top of the screen to the sheet, in points. */
  top: SharedValue<number>;
};

type Sheet = SheetPlace & {
  /** Whether the map belongs to a single page. It has no list to go back to. */
  isPage: boolean;
  /** Moves the sheet to its lowest position. */
  minimize: () => void;
};

const SheetContext = createContext<Sheet | null>(null);

export const SheetProvider = SheetContext.Provider;

/** The position and actions of the sheet, for the screens inside it. */
export function useSheet(): Sheet {
  const sheet = useContext(SheetContext);
  if (!sheet) throw new Error('useSheet must be used inside the map’s sheet');
  return sheet;
}
