import { StatusBar } from 'react-native';

import { getDeviceHeight, getDeviceWidth, getScreenSize, isIos } from '@/core/config/buildConfig';

/** Gaps and sizes that screens share. */
export const LayoutMetrics = {
  frameGapStd: 20,
  frameGapMedium: 24,
  frameGapNarrow: 40,
  frameGapBottom: 30,
  listRowIconBoxWidth: 56,
  listRowPadding: 15,
  borderRadiusStd: 5,
  shadow: {
    shadowOffset: { width: 0, height: 10 },
    shadowColor: 'black',
    shadowOpacity: 0.6,
    shadowRadius: 10,
    backgroundColor: 'black',
  },
};

// All values below are read once, when the app starts. Turning or resizing the window does not
// change them. What would be cut off or out of reach in a narrower window, such as a barcode or the
// end of a swipe, takes its width from `useWindowDimensions`.

const STATUSBAR_HEIGHT_ANDROID = isIos() ? undefined : (StatusBar.currentHeight ?? 0);

export const HEADER_HEIGHT_ANDROID = 56;
export const HEADER_HEIGHT = isIos() ? 64 : HEADER_HEIGHT_ANDROID;

export const DISPLAY_WIDTH = getDeviceWidth();
export const DISPLAY_HEIGHT = getDeviceHeight() - (STATUSBAR_HEIGHT_ANDROID ?? 0);
/** The height of the whole screen, including the system's bars. */
export const SCREEN_HEIGHT = getScreenSize().height;

export const BORDER_RADIUS_STD = LayoutMetrics.borderRadiusStd;
export const LARGE_FOOTER_HEIGHT = 81;
/** The message about a wrong text field, between the field and the keyboard. */
export const INPUT_ERROR_HEIGHT = 50;
/** Space between a focused text field and the keyboard, with room for such a message. */
export const BELOW_FOCUSED_FIELD = INPUT_ERROR_HEIGHT + 12;
