import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar, type StatusBarStyle } from 'react-native';

/** For light screens. The app draws under the bar on both systems, so both need dark signs there. */
export const statusBarThemeDark: StatusBarStyle = 'dark-content';

/** Sets the signs of the status bar whenever the screen gains the focus. */
export const useStatusBar = (style: StatusBarStyle = statusBarThemeDark) =>
  useFocusEffect(useCallback(() => StatusBar.setBarStyle(style), [style]));
