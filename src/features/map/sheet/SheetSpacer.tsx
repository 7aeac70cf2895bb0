import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useSheet } from './sheetContext';

/** Together with the handle, the first row starts 170 points from the top. */
const HEIGHT = 140;
/** When the sheet is lower than this many points, the screen's header does not cover it. */
const HEADER_END = 60;

/** Keeps the first row below the screen's header while the sheet is fully open. */
export function SheetSpacer() {
  const { top } = useSheet();
  const style = useAnimatedStyle(() => ({
    height: HEIGHT * (1 - Math.min(Math.max(top.get() / HEADER_END, 0), 1)),
  }));
  return <Animated.View style={style} />;
}
