import { memo, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { loadRequest, startupRequest } from '@/core/start/loadingActions';
import { mainSelector, setLoadingAnimationFinished } from '@/core/start/mainSlice';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { idle } from '@/platform/idle';
import { perRun } from '@/platform/perRun';
import { hasAllParts } from '@/platform/sharedParts';
import { splash } from '@/platform/splash';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { lazyOptional } from '@/ui/layout/lazyOptional';
import { splashBackground } from '@/ui/theme/splashBackground';

/** The first loading screen starts the app; later ones only load the data again. */
const thisRun = perRun(() => ({ isStarted: false }));

const LoadingSceneAnimation = lazyOptional(async () => {
  // A slow phone's browser draws the home screen first.
  if (!hasAllParts) await idle();
  const part = await import('./LoadingSceneAnimation');
  return part.LoadingSceneAnimation;
});

export const LoadingScene = memo(function LoadingScene() {
  const dispatch = useAppDispatch();
  const contentReady = useAppSelector(mainSelector.appContentReady);
  const loadedBefore = useAppSelector(mainSelector.loadedFinished);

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
      <Img
        imageConfig={images.loadingBg}
        style={styles.picture}
        resizeMode="cover"
        onLoad={splash.hide}
        onError={splash.hide}
      />
      {/* A browser loads the first data before the animation and its player. */}
      {(hasAllParts || contentReady || loadedBefore) && <LoadingSceneAnimation />}
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: splashBackground },
  picture: { position: 'absolute', width: '100%', height: '100%' },
});
