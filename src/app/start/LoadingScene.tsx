import { memo, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { loadRequest, startupRequest } from '@/core/start/loadingActions';
import { mainSelector, setLoadingAnimationFinished } from '@/core/start/mainSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { SECOND } from '@/core/time/durations';
import { perRun } from '@/platform/perRun';
import { hasAllParts } from '@/platform/sharedParts';
import { splash } from '@/platform/splash';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { lazyOptional } from '@/ui/layout/lazyOptional';
import { splashBackground } from '@/ui/theme/splashBackground';

/** The first loading screen starts the app; later ones only load the data again. */
const thisRun = perRun(() => ({ isStarted: false }));

/** After this time the visitor waits for the server, and a still picture looks like a fault. */
const STILL_PICTURE_MS = 4 * SECOND;

const LoadingSceneAnimation = lazyOptional(async () => {
  const part = await import('./LoadingSceneAnimation');
  return part.LoadingSceneAnimation;
});

export const LoadingScene = memo(function LoadingScene() {
  const dispatch = useAppDispatch();
  const contentReady = useAppSelector(mainSelector.appContentReady);
  const hasAlert = useAppSelector((state) => mainSelector.showErrorModal(state).show);
  const [isDrawn, setIsDrawn] = useState(() => hasAllParts || thisRun().isStarted);
  const [hasPicture, setHasPicture] = useState(false);
  const showAnimation = () => setHasPicture(true);
  // The splash picture would cover an alert.
  if (hasAlert && !isDrawn) setIsDrawn(true);
  useEffect(() => {
    if (hasAlert && hasPicture) splash.hide();
  }, [hasAlert, hasPicture]);

  useEffect(() => {
    const timer = setTimeout(() => setIsDrawn(true), STILL_PICTURE_MS);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    dispatch(thisRun().isStarted ? loadRequest() : startupRequest());
    thisRun().isStarted = true;
  }, [dispatch]);

  // When the app is ready, it is shown at once, without waiting for the end of the animation.
  useEffect(() => {
    if (contentReady) dispatch(setLoadingAnimationFinished());
  }, [contentReady, dispatch]);

  useEffect(() => splash.hide, []);

  return (
    <View role="progressbar" aria-label="Velora" style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {/*
       * While a browser starts the app, the page shows the first frame of the animation. Its player
       * would delay the app.
       */}
      {isDrawn && (
        <>
          <Img
            imageConfig={images.loadingBg}
            style={styles.picture}
            resizeMode="cover"
            onLoad={showAnimation}
            onError={showAnimation}
          />
          {/* The splash picture shows the name until the animation does. */}
          {hasPicture && <LoadingSceneAnimation onDrawn={splash.hide} />}
        </>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: splashBackground },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
