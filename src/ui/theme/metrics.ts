import { Dimensions, StatusBar } from 'react-native';

import { getDeviceHeight, getDeviceWidth, isIos } from '../../core/config/buildConfig';
import { deviceFacts } from '../../platform/deviceFacts';

/** The gaps and sizes that screens share. */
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

// All below is read once, when the app starts: turning or resizing the window changes none of it.

export const STATUSBAR_HEIGHT_IOS = 20;
export const STATUSBAR_HEIGHT_ANDROID = isIos() ? undefined : (StatusBar.currentHeight ?? 0);
export const STATUSBAR_HEIGHT = STATUSBAR_HEIGHT_ANDROID ?? STATUSBAR_HEIGHT_IOS;

export const IPHONE_MODEL_X = ['iPhone X', 'iPhone10,3', 'iPhone10,6'].includes(deviceFacts.model);
export const SAFE_AREA_INSET_TOP = IPHONE_MODEL_X ? 44 : 0;
export const SAFE_AREA_INSET_BOTTOM = IPHONE_MODEL_X ? 34 : 0;
export const SAFE_AREA_TOTAL_HEIGHT = SAFE_AREA_INSET_TOP + SAFE_AREA_INSET_BOTTOM;

export const HEADER_HEIGHT_IOS = 44;
export const HEADER_HEIGHT_ANDROID = 56;
export const HEADER_HEIGHT = isIos() ? 64 : HEADER_HEIGHT_ANDROID;

export const DISPLAY_WIDTH = getDeviceWidth();
export const DISPLAY_HEIGHT = getDeviceHeight() - (STATUSBAR_HEIGHT_ANDROID ?? 0);
export const SCENE_HEIGHT = DISPLAY_HEIGHT - HEADER_HEIGHT - SAFE_AREA_TOTAL_HEIGHT;
/** The whole glass, under the system's bars too. */
export const SCREEN_HEIGHT = Dimensions.get('screen').height;

export const BORDER_RADIUS_STD = LayoutMetrics.borderRadiusStd;
export const LARGE_FOOTER_HEIGHT = 81;
