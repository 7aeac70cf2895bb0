import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { getStackOptionsHeaderRight, StackOptionsHeaderLeft } from '@/ui/headers/screenOptions';

type Options = NativeStackNavigationOptions;

/*
 * Options for how a screen is presented. Only the route tables of the navigators use them. Below a
 * transparent screen, the screens under it stay visible. With `containedTransparentModal`, an iPhone
 * that has to close several screens at once closes only the top one.
 */
const transparent: Options = { presentation: 'transparentModal' };

export const headerHidden: Options = { headerShown: false };
export const closeButton = getStackOptionsHeaderRight();
export const backButton = StackOptionsHeaderLeft;
export const noGesture: Options = { gestureEnabled: false };

/** A screen that can only be closed with its own buttons. */
export const headerlessCard: Options = { ...headerHidden, ...noGesture };
export const closeButtonModal: Options = { ...transparent, ...closeButton };

/** Slides in from the bottom, above the current screen. */
export const bottomSheet: Options = {
  ...transparent,
  ...headerHidden,
  animation: 'slide_from_bottom',
};
export const slider: Options = {
  ...transparent,
  ...headerHidden,
  contentStyle: { backgroundColor: 'transparent' },
  animation: 'fade',
};
export const popUp: Options = { ...transparent, ...headerHidden, ...noGesture };
export const fadingPopUp: Options = { ...popUp, animation: 'fade' };
