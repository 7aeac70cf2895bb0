import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { mainSelector } from '@/core/start/mainSlice';
import { useAppSelector } from '@/core/store/hooks';
import { getStoreState } from '@/core/store/storeAccess';
import { watchScreen } from '@/navigation/watchScreen';
import { AboveScreens } from '@/platform/AboveScreens';
import { returnToButton } from '@/platform/keyboardAccess';
import { nativeDriver } from '@/platform/nativeDriver';
import { useBackButtonHeld } from '@/ui/sheets/useBackButtonHeld';
import { colors } from '@/ui/theme/colors';

import { OVERLAY_DELAY_MS, OVERLAY_FADE_MS } from './overlayTimes';
import { Spinner } from './Spinner';

/**
 * Covers the app while a request with the busy overlay runs. An error alert hides it, so that the
 * alert can be tapped.
 */
export function SpinnerOverlay() {
  const busy = useAppSelector((state) => spinnerSelector.spinners(state).length > 0);
  const errorShown = useAppSelector((state) => mainSelector.showErrorModal(state).show);
  const isShown = busy && !errorShown;
  useBackButtonHeld(busy);
  useEffect(() => {
    if (!isShown) return;
    const isInFront = watchScreen();
    return () => {
      const hasAlert = mainSelector.showErrorModal(getStoreState()).show;
      if (isInFront() && !hasAlert) returnToButton();
    };
  }, [isShown]);

  if (!isShown) return null;
  return (
    <AboveScreens>
      <Veil />
    </AboveScreens>
  );
}

/** Blocks taps at once, also while it cannot be seen yet. */
function Veil() {
  // An iPhone lets taps through below an opacity of 0.01.
  const [opacity] = useState(() => new Animated.Value(0.011));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      delay: OVERLAY_DELAY_MS,
      duration: OVERLAY_FADE_MS,
      useNativeDriver: nativeDriver,
    }).start();
  }, [opacity]);
  return (
    <Animated.View style={[styles.veil, { opacity }]}>
      <Spinner />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.context.veil,
  },
});
