import { memo, useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';

import { buildValues, getAppVersionNoBuildNumber, isIos } from '@/core/config/buildConfig';
import { startupRequest } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { linkRequest } from '@/navigation/links/linkActions';
import { reloadActions } from '@/server/cache/reloadActions';
import { isOnItsWay } from '@/server/requests/answerOrder';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Frame } from '@/ui/layout/Frame';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { TextPlain } from '@/ui/text/TextPlain';

const CHECK_INTERVAL_MS = 10_000;

const storePage = (isIos() ? buildValues.APP_STORE_PAGE : buildValues.PLAY_STORE_PAGE) ?? '';

/**
 * Shown when the server has closed this version of the app. It closes by itself when the version is
 * opened again.
 */
export const KillSwitchScene = memo(function KillSwitchScene() {
  const dispatch = useAppDispatch();
  const closed = useAppSelector(mainSelector.showKillSwitch);

  useEffect(() => {
    if (!closed) return;
    const timer = setInterval(() => {
      // A new check would end the one that still runs.
      if (isOnItsWay('settings')) return;
      const isListed = persistentStorage.killedVersions
        .get()
        ?.includes(getAppVersionNoBuildNumber());
      dispatch(isListed ? reloadActions.reloadSettings(false) : startupRequest());
    }, CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [closed, dispatch]);

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <SceneBackground />
      <Frame narrow style={styles.column}>
        <Img imageConfig={images.loadingLogo} />
        <TextPlain center size="large" textId="KillSwitchText" />
        <View style={styles.button}>
          <Button
            size="intermediate"
            titleId="KillSwitchUpgrade"
            onPress={() => dispatch(linkRequest(-1, storePage, 'external_no_alert'))}
          />
        </View>
      </Frame>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 30 },
  button: { alignSelf: 'stretch' },
});
