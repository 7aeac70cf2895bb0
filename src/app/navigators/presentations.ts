import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { getStackOptionsHeaderRight, StackOptionsHeaderLeft } from '@/ui/headers/screenOptions';

type Options = NativeStackNavigationOptions;

/*
 * How screens present themselves. Only the navigators' tables of routes use these; a request for a
 * screen says nothing about its looks. A transparent screen leaves those beneath it visible.
 */
const transparent: Options = { presentation: 'containedTransparentModal' };

export const headerHidden: Options = { headerShown: false };
export const closeButton = getStackOptionsHeaderRight();
export const backButton = StackOptionsHeaderLeft;
export const noGesture: Options = { gestureEnabled: false };

/** A card that only its own buttons leave. */
export const headerlessCard: Options = { ...headerHidden, ...noGesture };
export const closeButtonModal: Options = { ...transparent, ...closeButton };

/** Slides in from the bottom over the screen beneath. */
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
