import {
  DefaultTheme,
  NavigationContainer,
  type NavigationAction,
  type NavigationState,
} from '@react-navigation/native';
import { useState } from 'react';
import { LogBox, StatusBar } from 'react-native';

import { setNavigationReady } from '@/core/start/mainSlice';
import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { ConsoleOverlay } from '@/features/dormant/console/ConsoleOverlay';
import { navigationRef } from '@/navigation/navigationService';
import { perRun } from '@/platform/perRun';
import { SpinnerOverlay } from '@/ui/spinner/SpinnerOverlay';
import { statusBarThemeDark } from '@/ui/theme/useStatusBar';

import { MainStack } from './MainStack';
import { Stack } from './sceneStack';
import { ScreenNameUpdate } from './ScreenNameUpdate';
import { useAppListeners } from './useAppListeners';

// Some screens get functions as parameters. That is safe, because the state is never saved.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

// Until a screen sets its own style. A `StatusBar` here would overwrite that of the first screen.
StatusBar.setBarStyle(statusBarThemeDark);

/** The navigation state is restored after a closed version has been opened again. */
const thisRun = perRun<{ lastState?: NavigationState }>(() => ({}));

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };
const rootOptions = { headerShown: false, animation: 'none' } as const;
const noTitle = { enabled: false };

function reportUnhandled(action: NavigationAction) {
  console.error('UNHANDLED', JSON.stringify(action));
  firebaseLogEvent('unhandled_navigation_action', { action });
}

/** All screens, and what is shown above them. */
export function MainNavigation() {
  const dispatch = useAppDispatch();
  const [initialState] = useState(() => thisRun().lastState);
  useAppListeners();
  return (
    <>
      <NavigationContainer
        ref={navigationRef}
        theme={theme}
        documentTitle={noTitle}
        initialState={initialState}
        onReady={() => dispatch(setNavigationReady())}
        onStateChange={(state) => (thisRun().lastState = state)}
        onUnhandledAction={reportUnhandled}
      >
        <Stack.Navigator screenOptions={rootOptions}>
          <Stack.Screen name="Main" component={MainStack} />
        </Stack.Navigator>
      </NavigationContainer>
      <ScreenNameUpdate />
      <SpinnerOverlay />
      <ConsoleOverlay />
    </>
  );
}
