import { createContext, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** How high the sheet may stand over the map, from a glimpse to all of the screen. */
export const SNAP_POINTS = ['12%', '50%', '100%'];
/** On the map of one page. */
export const SNAP_POINTS_PAGE = ['13.5%', '50%', '100%'];

export type SheetPlace = {
  /** 0, 1 and 2 at rest; fractions on the way. */
  index: SharedValue<number>;
  /** From the top of the screen to the sheet, in points. */
  top: SharedValue<number>;
};

type Sheet = SheetPlace & {
  /** The map of one page, which has no list to go back to. */
  isPage: boolean;
  /** Down to its lowest point. */
  minimize: () => void;
};

const SheetContext = createContext<Sheet | null>(null);

export const SheetProvider = SheetContext.Provider;

/** What the sheet's screens know of the sheet around them. */
export function useSheet(): Sheet {
  const sheet = useContext(SheetContext);
  if (!sheet) throw new Error('Only for screens of the map’s sheet');
  return sheet;
}
