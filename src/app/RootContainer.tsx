import { memo, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { noteTap } from '@/core/interruptions/interruptions';
import { useLanguage } from '@/core/language/languageService';
import { mainSelector } from '@/core/start/mainSlice';
import { useAppSelector } from '@/core/store/hooks';
import { useOutOfReach } from '@/platform/keyboardAccess';
import { nativeDriver } from '@/platform/nativeDriver';
import { setPageLanguage } from '@/platform/pageLanguage';
import { perRun } from '@/platform/perRun';
import { LottieErrorModal } from '@/ui/alerts/LottieErrorModal';
import { lastTap } from '@/ui/headers/lastTap';
import { colors } from '@/ui/theme/colors';
import { splashBackground } from '@/ui/theme/splashBackground';

import { InitialTracking } from './InitialTracking';
import { MainNavigation } from './navigators/MainNavigation';
import { AndroidKillSwitchScene } from './start/AndroidKillSwitchScene';
import { KillSwitchScene } from './start/KillSwitchScene';
import { LoadingScene } from './start/LoadingScene';

/** If the root is mounted again after the app has been shown, it is shown at once. */
const thisRun = perRun(() => ({ isRevealed: false }));

const FADE_MS = 1000;

/** Only watches: `false` leaves the tap to the screen. */
function watchTap() {
  noteTap();
  return false;
}

/** Shows the app, the loading screen above it, or the screen that says this version is closed. */
export const RootContainer = memo(function RootContainer({ isReady }: { isReady: boolean }) {
  const killSwitch = useAppSelector(mainSelector.showKillSwitch);
  const androidKillSwitch = useAppSelector(mainSelector.showAndroidKillSwitch);
  const loadedFinished = useAppSelector(mainSelector.loadedFinished);
  const navigationReady = useAppSelector(mainSelector.navigationReady);
  const showLoading = useAppSelector(mainSelector.showLoading);
  const animationFinished = useAppSelector(mainSelector.loadingAnimationFinished);
  const showApp = useAppSelector(mainSelector.showApp);
  const contentReady = useAppSelector(mainSelector.appContentReady);
  const alertShown = useAppSelector((state) => mainSelector.showErrorModal(state).show);

  const language = useLanguage();
  useEffect(() => setPageLanguage(language), [language]);

  const [revealed, setRevealed] = useState(() => thisRun().isRevealed);
  const [opacity] = useState(() => new Animated.Value(0));
  const [rest] = useState(() => Animated.subtract(1, opacity));

  // Keep this effect before the next one, so that the first appearance has no fade.
  useEffect(() => {
    if (!revealed || !animationFinished) return;
    if (showLoading) opacity.setValue(0);
    else
      Animated.timing(opacity, {
        toValue: 1,
        duration: FADE_MS,
        useNativeDriver: nativeDriver,
      }).start();
  }, [showLoading, revealed, animationFinished, opacity]);

  useEffect(() => {
    const ready = isReady && animationFinished && navigationReady && loadedFinished && contentReady;
    if (revealed || !ready) return;
    thisRun().isRevealed = true;
    setRevealed(true);
    opacity.setValue(1);
  }, [
    isReady,
    animationFinished,
    navigationReady,
    loadedFinished,
    contentReady,
    revealed,
    opacity,
  ]);

  const open =
    revealed && animationFinished && showApp && loadedFinished && contentReady && !showLoading;
  const app = useRef<View>(null);
  const outOfReach = useOutOfReach(app, !open || alertShown);

  if (killSwitch) return <KillSwitchScene />;
  if (androidKillSwitch) return <AndroidKillSwitchScene />;

  return (
    <View {...lastTap.watch} style={styles.window}>
      <Animated.View style={[styles.background, { opacity: rest }]} />
      <Animated.View
        ref={app}
        {...outOfReach}
        onStartShouldSetResponderCapture={watchTap}
        style={[StyleSheet.absoluteFill, { opacity }]}
      >
        {/* Before the data is there, screens would only delay it: they load their pictures. */}
        {(contentReady || loadedFinished) && <MainNavigation />}
      </Animated.View>
      {open ? (
        <InitialTracking />
      ) : (
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: rest }]}>
          <LoadingScene />
        </Animated.View>
      )}
      <LottieErrorModal />
    </View>
  );
});

const styles = StyleSheet.create({
  /** Visible while the code of a screen loads. */
  window: { flex: 1, backgroundColor: colors.identity.ivoryLight },
  /** The colour of the loading screen, from which the app fades in. */
  background: { ...StyleSheet.absoluteFill, backgroundColor: splashBackground },
});
