import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useSheet } from './sheetContext';

/** With the handle above it the first row starts 170 from the top. */
const HEIGHT = 140;
/** Below this the header of the screen is out of the way. */
const CLEAR = 60;

/** Keeps the first row of a list clear of the screen's header while the sheet is all the way up. */
export function SheetSpacer() {
  const { top } = useSheet();
  const style = useAnimatedStyle(() => ({
    height: HEIGHT * (1 - Math.min(Math.max(top.get() / CLEAR, 0), 1)),
  }));
  return <Animated.View style={style} />;
}
