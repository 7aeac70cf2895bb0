import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { spinnerSelector } from '@/core/sagas/spinnersSlice';
import { mainSelector } from '@/core/start/mainSlice';
import { useAppSelector } from '@/core/store/hooks';
import { AboveScreens } from '@/platform/AboveScreens';
import { nativeDriver } from '@/platform/nativeDriver';
import { useBackButtonHeld } from '@/ui/sheets/useBackButtonHeld';
import { colors } from '@/ui/theme/colors';

import { Spinner } from './Spinner';

/** Covers the app while a worker is busy; gives way to an error, which takes taps then. */
export function SpinnerOverlay() {
  const busy = useAppSelector((state) => spinnerSelector.spinners(state).length > 0);
  const errorShown = useAppSelector((state) => mainSelector.showErrorModal(state).show);
  useBackButtonHeld(busy);

  if (!busy || errorShown) return null;
  return (
    <AboveScreens>
      <Veil />
    </AboveScreens>
  );
}

/** Takes the taps at once, and is seen only when the work takes a while: short work would flicker. */
function Veil() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      delay: 250,
      duration: 200,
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
