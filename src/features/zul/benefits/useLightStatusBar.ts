import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar } from 'react-native';

import { statusBarThemeDark } from '@/ui/theme/useStatusBar';

/** Light status bar text while the screen is in front, for screens with a dark picture on top. */
export const useLightStatusBar = () =>
  useFocusEffect(
    useCallback(() => {
      StatusBar.setBarStyle('light-content');
      return () => StatusBar.setBarStyle(statusBarThemeDark);
    }, []),
  );
