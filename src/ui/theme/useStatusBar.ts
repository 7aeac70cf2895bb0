import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar, type StatusBarStyle } from 'react-native';

/**
 * Dark text in the status bar, for light screens. The app draws behind the bar on both systems.
 */
export const statusBarThemeDark: StatusBarStyle = 'dark-content';

/** Sets the text colour of the status bar whenever the screen comes into focus. */
export const useStatusBar = (style: StatusBarStyle = statusBarThemeDark) =>
  useFocusEffect(useCallback(() => StatusBar.setBarStyle(style), [style]));
