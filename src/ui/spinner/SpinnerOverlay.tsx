import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { useAppSelector } from '../../core/app/hooks';
import { getDeviceHeight, getDeviceWidth } from '../../core/config/buildConfig';
import { spinnerSelector } from '../../core/sagas/spinnersSlice';
import { mainSelector } from '../../core/start/mainSlice';
import { backButton } from '../../platform/backButton';
import { nativeDriver } from '../../platform/nativeDriver';

import { Spinner } from './Spinner';

/** Covers the app while a worker is busy; gives way to an error, which takes taps then. */
export function SpinnerOverlay() {
  const busy = useAppSelector((state) => spinnerSelector.spinners(state).length > 0);
  const errorShown = useAppSelector((state) => mainSelector.showErrorModal(state).show);
  useEffect(() => {
    if (!busy) return;
    const listener = backButton.listen(() => true);
    return () => listener.remove();
  }, [busy]);

  return busy && !errorShown ? <Veil /> : null;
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
    position: 'absolute',
    width: getDeviceWidth(),
    height: getDeviceHeight(),
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
});
