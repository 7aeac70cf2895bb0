import { createContext, useContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

/** The heights at which the sheet stops, from lowest to full screen. */
export const SNAP_POINTS = ['12%', '50%', '100%'];
/** The same for the map of a single page. */
export const SNAP_POINTS_PAGE = ['13.5%', '50%', '100%'];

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
