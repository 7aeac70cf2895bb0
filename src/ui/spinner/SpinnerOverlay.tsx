import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '../../core/app/hooks';
import { getDeviceHeight, getDeviceWidth } from '../../core/config/buildConfig';
import { spinnerSelector } from '../../core/sagas/spinnersSlice';
import { mainSelector } from '../../core/start/mainSlice';
import { backButton } from '../../platform/backButton';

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

  if (!busy || errorShown) return null;
  return (
    <View style={styles.veil}>
      <Spinner />
    </View>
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
