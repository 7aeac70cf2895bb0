import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StatusBar } from 'react-native';

import { statusBarThemeDark } from '@/ui/theme/useStatusBar';

/** Light signs over the pictures of a screen; the next one gets dark ones back. */
export const useLightStatusBar = () =>
  useFocusEffect(
    useCallback(() => {
      StatusBar.setBarStyle('light-content');
      return () => StatusBar.setBarStyle(statusBarThemeDark);
    }, []),
  );
